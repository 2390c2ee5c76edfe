// art textures FOLDER    all textures, their atlases and file lists
// art content FOLDER     the pictures of the content server
// art sheet FOLDER       contact sheets of both sets, to look at
// art draw ID FILE       one texture of the HD set
#include "art/content/Content.h"
#include "art/shapes/Shapes.h"
#include "art/textures/Sheet.h"

#include <iostream>

using Arguments = std::vector<std::string>;

static void drawOne(const Arguments& arguments) {
    for (const art::Recipe& recipe : art::textureRecipes())
        if (recipe.id == arguments.at(0)) return art::drawn(recipe, 1).write(arguments.at(1));
    throw std::invalid_argument("No such texture: " + arguments.at(0));
}

static void drawSheets(const Arguments& arguments) {
    const std::string& folder = arguments.at(0);
    art::writeSheets(folder + "/hd", art::textureRecipes(), art::Set::HD);
    art::writeSheets(folder + "/packaged", art::textureRecipes(), art::Set::PACKAGED);
    art::writeSheets(folder + "/content", art::contentRecipes(), art::Set::HD);
}

static const std::map<std::string, void (*)(const Arguments&)> COMMANDS = {
    {"content", [](const Arguments& arguments) { art::makeContent(arguments.at(0)); }},
    {"draw", drawOne},
    {"sheet", drawSheets},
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
