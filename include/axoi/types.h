/* The types, constants and results that all functions share. */
#ifndef AXOI_TYPES_H
#define AXOI_TYPES_H

#include <stdint.h>

/* The size of a region in pixels. */
typedef struct ImageSize {
    int32_t width;
    int32_t height;
} ImageSize;

typedef struct ImagePoint {
    int32_t x;
    int32_t y;
} ImagePoint;

typedef struct ImageRect {
    int32_t x;
    int32_t y;
    int32_t width;
    int32_t height;
} ImageRect;

typedef struct VolumeSize {
    int32_t width;
    int32_t height;
    int32_t depth;
} VolumeSize;

typedef struct VolumePoint {
    int32_t x;
    int32_t y;
    int32_t z;
} VolumePoint;

typedef struct VolumeCuboid {
    int32_t x;
    int32_t y;
    int32_t z;
    int32_t width;
    int32_t height;
    int32_t depth;
} VolumeCuboid;

/* Complex pixels. */
typedef struct Complex32s {
    int32_t re;
    int32_t im;
} Complex32s;

typedef struct Complex32f {
    float re;
    float im;
} Complex32f;

/* What a function returns. A negative status is an error: no pixel was written, though some size queries and axoiGet
   functions have filled in results. A positive one is a warning, and the call is complete. */
#ifndef Status /* which some system headers define as a macro for int */
typedef int32_t Status;
#endif
enum {
    StatusOk = 0,
    StatusInternal = -2,                /* no function returns it */
    StatusInvalidArgument = -5,         /* a number out of its range, where no other status says more */
    StatusBadSize = -6,                 /* a length below 1, or lengths that don't fit each other */
    StatusBadRange = -7,                /* bounds or levels that don't ascend */
    StatusNullPointer = -8,             /* also a missing buffer */
    StatusMissingBuffer = -9,           /* no function returns it */
    StatusZeroConstantDivisor = -10,    /* a channel's constant is 0 */
    StatusOffsetOutOfRange = -11,       /* a tile outside the image, an impossible number of bits or angle */
    StatusEmptyValueRange = -12,        /* vMax is not above vMin */
    StatusSpecMismatch = -13,           /* the specification is for another function, type or layout */
    StatusUnsupportedCombination = -14, /* each argument is possible, but not beside the others */
    StatusBadStep = -16,                /* 0 or less, shorter than its row, or not whole elements */
    StatusBadTransformOrder = -17,      /* a length of 2^order that is too large */
    StatusBadTransformFlag = -18,       /* no TransformNormFlag */
    StatusThresholdOrder = -19,         /* the lower threshold is above the upper one */
    StatusDegenerateMoments = -21,      /* the sum of the pixels is 0 */
    StatusBadMirrorAxis = -22,          /* a MirrorAxis that the function doesn't have */
    StatusBadInterpolation = -23,       /* one that the function doesn't have */
    StatusBadResizeRatio = -24,         /* a factor not above 0, or no number */
    StatusBadMask = -33,                /* a size or shape of mask that the filter doesn't have */
    StatusBadAnchor = -34,              /* outside the mask */
    StatusNegativeEpsilon = -36,        /* a tolerance below 0 */
    StatusStepTooSmall = -37,           /* shorter than its row */
    StatusBadChannel = -47,             /* a channel or layout that the image or function doesn't have */
    StatusZeroParameter = -49,          /* sigma is 0 */
    StatusBadAlphaOp = -50,             /* an AlphaOp that the function doesn't have */
    StatusZeroDivisor = -51,            /* sums are to be divided by 0 */
    StatusBadChannelCount = -53,        /* a number that the function doesn't have */
    StatusDegenerateTransform = -56,    /* coefficients without a way back */
    StatusThinRect = -57,               /* a region of one row or column */
    StatusDegenerateQuad = -58,         /* a quadrangle that is not convex, or has three corners in a line */
    StatusBadElementType = -59,         /* one that the function doesn't have */
    StatusBadChannelOrder = -60,        /* channels that the source doesn't have */
    StatusTooFewLutLevels = -106,       /* below 2 */
    StatusTooFewHistogramLevels = -107, /* below 2 */
    StatusStepAlignment = -108,         /* a step that is not whole elements */
    StatusBadNoiseLevel = -125,         /* below 0, or 1 and more */
    StatusQualityUndefined = -210,      /* of one channel or more; the others are computed */
    StatusBadWeight = -211,             /* below 1 */
    StatusBadDecimationFraction = -212, /* no DecimationFraction */
    StatusBadRoundingMode = -213,       /* no RoundingMode */
    StatusBadBorder = -225,             /* a BorderMode that the function doesn't have */
    StatusOddOffset = -227,             /* of a tile where two pixels share their chrominance */
    StatusBadAlgorithmBits = -228,      /* a ConvAlgorithm that the function doesn't have */
    StatusBadWarpDirection = -231,      /* no CoeffDirection or WarpDirection */
    StatusSizeOverflow = -232,          /* images too large for the function, or for an int32_t of bytes */
    StatusBadWarpTransform = -233,      /* no QuadTransformKind */

    WarningNothingToDo = 1,          /* the tile is empty */
    WarningZeroDivisor = 2,          /* something was divided by 0 */
    WarningNegativeRoot = 3,         /* of a pixel */
    WarningLogOfZero = 7,            /* of a pixel */
    WarningLogOfNegative = 8,        /* of a pixel */
    WarningOverflow = 12,            /* an exponential beyond the largest number */
    WarningUnderflow = 17,           /* an exponential too small for full precision */
    WarningNotParallelogram = 28,    /* an affine map takes the fourth corner elsewhere */
    WarningSourceOutside = 29,       /* the source region lies outside the image: nothing was done */
    WarningNoOverlap = 30,           /* nothing of the source reaches the destination */
    WarningOddSize = 35,             /* made even */
    WarningEvenWeight = 39,          /* made odd */
    WarningSourceVolumeOutside = 40, /* as WarningSourceOutside */
    WarningAntialiasingIgnored = 46, /* the interpolation has none */
    WarningTileClipped = 48,         /* cut to the image, or to even lengths; for histograms see there */
    WarningNoAccuratePath = 52       /* the results are rounded as without the request */
};

/* The type of an image's elements, where it is an argument. */
typedef int32_t ElementType;
enum {
    ElementType8u = 1,
    ElementType16u = 5,
    ElementType16s = 7,
    ElementType32u = 9,
    ElementType32s = 11,
    ElementType32f = 13,
    ElementType64u = 15,
    ElementType64s = 17,
    ElementType64f = 19
};

/* The layout of an image's pixels, where it is an argument. */
typedef int32_t ChannelLayout;
enum {
    LayoutC1 = 1,
    LayoutC3 = 3,
    LayoutC4 = 4,
    LayoutAC4 = 9
};

/* What lies beyond a region: one kind, and a flag for each side whose pixels beyond the region are readable memory. */
typedef int32_t BorderMode;
enum {
    BorderReplicate = 1,    /* the nearest pixel of the edge */
    BorderMirror = 3,       /* a reflection that does not repeat the edge */
    BorderMirrorRepeat = 4, /* a reflection that does */
    BorderConstant = 6,
    BorderTransparent = 7, /* the destination stays as it is */
    BorderTopInMemory = 0x10,
    BorderBottomInMemory = 0x20,
    BorderLeftInMemory = 0x40,
    BorderRightInMemory = 0x80,
    BorderAllInMemory = 0xF0 /* also valid without a kind */
};

/* The masks of filters that know only some. */
typedef int32_t MaskShape;
enum {
    MaskShape3x3 = 33,
    MaskShape5x5 = 55
};

/* How axoiCopyManaged uses the caches. */
enum {
    CopyNonTemporalStore = 1, /* writes past them, for a destination that nobody reads soon */
    CopyStreamingLoad = 2     /* reads memory that is not cached in whole lines */
};

typedef int32_t RoundingMode;
enum {
    RoundTowardZero = 0,
    RoundNearestEven = 1,
    RoundHalfAway = 2
};

typedef int32_t AccuracyHint;
enum {
    AccuracyHintNone = 0,
    AccuracyHintFast = 1,
    AccuracyHintHigh = 2
};

/* How images are resized and warped, and curves drawn. axoiRemap and its kin take the next list, where 6 is another
   cubic. */
typedef int32_t InterpolationKind;
enum {
    InterpolationNearest = 1,
    InterpolationLinear = 2,
    InterpolationCubic = 6, /* of B and C, where an Init takes them */
    InterpolationSuper = 8,
    InterpolationLanczos = 16
};

/* How axoiRemap, axoiWarpBilinear, axoiResizeYCbCr422 and volumes interpolate. They take an InterpolationCubic for
   SampleCatmullRom, without a warning. */
typedef int32_t SampleInterpolation;
enum {
    SampleNearest = 1,
    SampleLinear = 2,
    SampleCubic = 4,   /* through the four pixels around a position */
    SampleBSpline = 5, /* only of volumes, as the next but one */
    SampleCatmullRom = 6,
    SampleCubicB05C03 = 7,
    SampleLanczos = 16,
    SampleSmoothEdge = -0x7FFFFFFF - 1 /* bit 31, added to one of them: the image's edge fades into the destination */
};

/* How an image and a kernel or template are compared, and at which places: the sum of a method, a norm of the result
   and a shape. */
typedef int32_t ConvAlgorithm;
enum {
    MethodAuto = 0,
    MethodDirect = 1,
    MethodFourier = 2,
    CorrNormPlain = 0,
    CorrNormPassA = 0x100,
    CorrNormPassB = 0x200,
    ShapeFull = 0,        /* wherever they meet */
    ShapeValid = 0x10000, /* where the smaller one lies within the larger one */
    ShapeSame = 0x20000   /* one place for each pixel of the image */
};

/* Which way a Fourier transform of N elements is divided. */
typedef int32_t TransformNormFlag;
enum {
    NormDivForward = 1, /* forward by N */
    NormDivInverse = 2, /* inverse by N */
    NormDivSqrt = 4,    /* both by the square root of N */
    NormNoDiv = 8
};

#endif
