// A device on which the game has never run. What is kept on it goes with the test.
#pragma once

#include "OwnFolder.h"
#include "platform/base/Value.h"
#include "platform/files/Files.h"

struct NewDevice {
    NewDevice() { files::setRoot(device); }
    static Value deployment() {
        return *Value::tryParse(*files::read(files::path(files::Folder::PACKAGE) + "/assets/deployment.json"));
    }
    const OwnFolder device;
};
