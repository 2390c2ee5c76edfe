/*
 * Tells the injector which class serves each interface of the core: files, pictures, sounds and
 * time. The configuration is the exception, as the caller hands in the finished object.
 */
#include "poker/core/WireCore.h"

#include "poker/core/FlashVars.h"
#include "poker/core/files/CoreLoaderFacade.h"
#include "poker/core/files/EncryptedVeltoStorage.h"
#include "poker/core/files/FileLoader.h"
#include "poker/core/files/FileStreamManager.h"
#include "poker/core/sound/MuteMusicService.h"
#include "poker/core/sound/SoundManager.h"
#include "poker/core/time/ServerTimeModel.h"

namespace poker {

void wireCore(Injector& injector, const Ref<FlashVars>& flashVars) {
    injector.map<FlashVars>(flashVars);
    injector.map<IVeltoStorage, EncryptedVeltoStorage>();
    injector.map<IServerTimeModel, ServerTimeModel>();
    injector.map<IFileStreamManager, FileStreamManager>();
    injector.map<FileLoader>();
    injector.map<JSONFileLoader>();
    injector.map<XMLFileLoader>();
    injector.map<IImageLoaderService, UnsecureImageLoaderService>();
    injector.map<IImageStorageModel, ImageLoaderModel>();
    injector.map<ICoreLoaderFacade, CoreLoaderFacade>();
    // The class and its interface must lead to the same facade. A second one would have waiting
    // lists of its own, and retryImages on it would miss those who asked the first.
    injector.mapShared<CoreLoaderFacade, ICoreLoaderFacade>();
    injector.map<ISoundManager, SoundManager>();
    injector.map<IMusicManager, MusicManager>();
    injector.map<ITableSoundManager, TableSoundManager>();
    injector.map<MuteMusicService>();
}

}  // namespace poker
