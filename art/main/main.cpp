// art textures FOLDER    all textures, their atlases and file lists
// art clips FOLDER       the animations
// art content FOLDER     the pictures of the content server
// art fonts FOLDER       the font files of the game, tried with all of its texts
// art sheet FOLDER       contact sheets of both sets, to look at
// art sounds FOLDER      all sounds and the music
// art draw ID FILE       one texture of the HD set, or one picture of the content server
// art play ID            one sound, to listen to
#include "art/clips/Clips.h"
#include "art/content/Content.h"
#include "art/fonts/Fonts.h"
#include "art/shapes/Shapes.h"
#include "art/sounds/Sounds.h"
#include "art/textures/Sheet.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <filesystem>
#include <iostream>

using Arguments = std::vector<std::string>;

static void drawOne(const Arguments& arguments) {
    for (const auto& recipes : {art::textureRecipes(), art::contentRecipes()})
        for (const art::Recipe& recipe : recipes)
            if (recipe.id == arguments.at(0))
                return art::drawn(recipe, finenessOf(recipe, art::Set::HD)).write(arguments.at(1));
    throw std::invalid_argument("No such picture: " + arguments.at(0));
}

static void playOne(const Arguments& arguments) {
    const std::string file = art::makeSound(arguments.at(0), std::filesystem::temp_directory_path());
    Mix_Chunk* sound = nullptr;
    if (Mix_OpenAudio(44100, AUDIO_S16SYS, 2, 1024) == 0) sound = Mix_LoadWAV(file.c_str());
    if (!sound) throw std::runtime_error(std::string("Cannot be played: ") + SDL_GetError());
    for (const int channel = Mix_PlayChannel(-1, sound, 0); Mix_Playing(channel);) SDL_Delay(20);
    Mix_FreeChunk(sound);
    Mix_CloseAudio();
    std::filesystem::remove(file);
}

static void drawSheets(const Arguments& arguments) {
    const std::string& folder = arguments.at(0);
    art::writeSheets(folder + "/hd", art::textureRecipes(), art::Set::HD);
    art::writeSheets(folder + "/packaged", art::textureRecipes(), art::Set::PACKAGED);
    art::writeSheets(folder + "/content", art::contentRecipes(), art::Set::HD);
}

static const std::map<std::string, void (*)(const Arguments&)> COMMANDS = {
    {"clips", [](const Arguments& arguments) { art::makeClips(arguments.at(0)); }},
    {"content", [](const Arguments& arguments) { art::makeContent(arguments.at(0)); }},
    {"draw", drawOne},
    {"fonts", [](const Arguments& arguments) { art::makeFonts(arguments.at(0)); }},
    {"play", playOne},
    {"sheet", drawSheets},
    {"sounds", [](const Arguments& arguments) { art::makeSounds(arguments.at(0)); }},
    {"textures", [](const Arguments& arguments) { art::makeTextures(arguments.at(0)); }},
};

int main(int count, char** words) try {
    const Arguments arguments(words + std::min(count, 2), words + count);
    const auto command = COMMANDS.find(count > 1 ? words[1] : "");
    if (command == COMMANDS.end()) throw std::invalid_argument("Usage: art COMMAND ...");
    command->second(arguments);
    return 0;
} catch (const std::exception& error) {
    std::cerr << "art: " << error.what() << '\n';
    return 1;
}
