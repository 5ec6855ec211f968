#include "features/GradientVector.h"

#include "core/export.h"

using namespace own;

AXOI_EXPORT(axoiGradientVectorGetBufferSize, gradientBufferSize)
AXOI_EXPORT(axoiGradientVectorPrewitt_16s32f_C1R, gradientVector<1, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_16s32f_C3C1R, gradientVector<3, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_16u32f_C1R, gradientVector<1, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_16u32f_C3C1R, gradientVector<3, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_32f_C1R, gradientVector<1, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_32f_C3C1R, gradientVector<3, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_8u16s_C1R, gradientVector<1, Prewitt>)
AXOI_EXPORT(axoiGradientVectorPrewitt_8u16s_C3C1R, gradientVector<3, Prewitt>)
AXOI_EXPORT(axoiGradientVectorScharr_16s32f_C1R, gradientVector<1, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_16s32f_C3C1R, gradientVector<3, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_16u32f_C1R, gradientVector<1, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_16u32f_C3C1R, gradientVector<3, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_32f_C1R, gradientVector<1, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_32f_C3C1R, gradientVector<3, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_8u16s_C1R, gradientVector<1, Scharr>)
AXOI_EXPORT(axoiGradientVectorScharr_8u16s_C3C1R, gradientVector<3, Scharr>)
AXOI_EXPORT(axoiGradientVectorSobel_16s32f_C1R, gradientVector<1, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_16s32f_C3C1R, gradientVector<3, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_16u32f_C1R, gradientVector<1, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_16u32f_C3C1R, gradientVector<3, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_32f_C1R, gradientVector<1, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_32f_C3C1R, gradientVector<3, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_8u16s_C1R, gradientVector<1, Sobel3, Sobel5>)
AXOI_EXPORT(axoiGradientVectorSobel_8u16s_C3C1R, gradientVector<3, Sobel3, Sobel5>)
