/*
 * Tells the injector which class stands behind each service of the shell: storage, server time,
 * files, images and sound. Most are mapped from an interface to an implementation, so users such
 * as the settings depend on the interface alone.
 */
#include "poker/shell/WireShell.h"

#include "poker/shell/FlashVars.h"
#include "poker/shell/files/CoreLoaderFacade.h"
#include "poker/shell/files/EncryptedVeltoStorage.h"
#include "poker/shell/files/FileLoader.h"
#include "poker/shell/files/FileStreamManager.h"
#include "poker/shell/sound/MuteMusicService.h"
#include "poker/shell/sound/SoundManager.h"
#include "poker/shell/time/ServerTimeModel.h"

namespace poker {

void wireShell(Injector& injector, const Ref<FlashVars>& flashVars) {
    // The one mapping to a ready object: the caller has already made the FlashVars, and those who
    // inject them get this instance.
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
    injector.map<ISoundManager, SoundManager>();
    injector.map<IMusicManager, MusicManager>();
    injector.map<ITableSoundManager, TableSoundManager>();
    injector.map<MuteMusicService>();
}

}  // namespace poker
