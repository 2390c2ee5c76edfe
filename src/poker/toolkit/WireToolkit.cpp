/*
 * Registers toolkit services with the injector; two of them are mapped by interface, so users of
 * those need not name the implementing class.
 */
#include "poker/toolkit/WireToolkit.h"

#include "poker/toolkit/pictures/GpuStageUtil.h"
#include "poker/toolkit/pictures/ImageLoader.h"
#include "poker/toolkit/tools/AsyncArchive.h"

namespace poker {

void wireToolkit(Injector& injector) {
    injector.map<ImagesPreloader>();
    injector.map<IGpuStageUtil, GpuStageUtil>();
    injector.map<IAsyncArchive, AsyncArchive>();
}

}  // namespace poker
