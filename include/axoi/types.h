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

/* What a function returns. A negative status is an error, and nothing was written; a positive one is a warning, and the call is
   complete. */
#ifndef Status /* which some system headers define as a macro for int */
typedef int32_t Status;
#endif
enum {
    StatusOk = 0,
    StatusInternal = -2,
    StatusInvalidArgument = -5,
    StatusBadSize = -6,
    StatusBadRange = -7,
    StatusNullPointer = -8,
    StatusMissingBuffer = -9,
    StatusZeroConstantDivisor = -10,
    StatusOffsetOutOfRange = -11,
    StatusEmptyValueRange = -12,
    StatusSpecMismatch = -13,
    StatusUnsupportedCombination = -14,
    StatusBadStep = -16,
    StatusBadTransformOrder = -17,
    StatusBadTransformFlag = -18,
    StatusThresholdOrder = -19,
    StatusDegenerateMoments = -21,
    StatusBadMirrorAxis = -22,
    StatusBadInterpolation = -23,
    StatusBadResizeRatio = -24,
    StatusBadMask = -33,
    StatusBadAnchor = -34,
    StatusNegativeEpsilon = -36,
    StatusStepTooSmall = -37,
    StatusBadChannel = -47,
    StatusZeroParameter = -49,
    StatusBadAlphaOp = -50,
    StatusZeroDivisor = -51,
    StatusBadChannelCount = -53,
    StatusDegenerateTransform = -56,
    StatusThinRect = -57,
    StatusDegenerateQuad = -58,
    StatusBadElementType = -59,
    StatusBadChannelOrder = -60,
    StatusTooFewLutLevels = -106,
    StatusTooFewHistogramLevels = -107,
    StatusStepAlignment = -108,
    StatusBadNoiseLevel = -125,
    StatusQualityUndefined = -210, /* the other channels are computed */
    StatusBadWeight = -211,
    StatusBadDecimationFraction = -212,
    StatusBadRoundingMode = -213,
    StatusBadBorder = -225,
    StatusOddOffset = -227,
    StatusBadAlgorithmBits = -228,
    StatusBadWarpDirection = -231,
    StatusSizeOverflow = -232,
    StatusBadWarpTransform = -233,

    WarningNothingToDo = 1,
    WarningZeroDivisor = 2,
    WarningNegativeRoot = 3,
    WarningLogOfZero = 7,
    WarningLogOfNegative = 8,
    WarningOverflow = 12,
    WarningUnderflow = 17,
    WarningNotParallelogram = 28,
    WarningSourceOutside = 29,
    WarningNoOverlap = 30,
    WarningOddSize = 35,
    WarningEvenWeight = 39,
    WarningSourceVolumeOutside = 40,
    WarningAntialiasingIgnored = 46,
    WarningTileClipped = 48,
    WarningNoAccuratePath = 52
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

typedef int32_t InterpolationKind;
enum {
    InterpolationNearest = 1,
    InterpolationLinear = 2,
    InterpolationCubic = 6,
    InterpolationSuper = 8,
    InterpolationLanczos = 16
};

/* What remapping and bilinear warps interpolate with. */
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

/* How an image and a kernel or template are compared, and at which places: the sum of a method, a norm of the result and a shape. */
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
