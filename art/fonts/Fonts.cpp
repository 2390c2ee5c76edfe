/*
 * Checks that the font files listed in fonts.json can show the texts of the game, then copies them
 * together with the list. makeFonts gathers one text for each locale, missingCharacters takes from
 * it what the faces for that locale hold, and a remainder ends the run before the target folder is
 * touched. The list is read anew for each step, so nothing is kept between calls.
 */
#include "art/fonts/Fonts.h"

#include "art/Table.h"
#include "art/drawing/FontFiles.h"
#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

#include <hb.h>
#include <unicode/uchar.h>

#include <fstream>
#include <iterator>

namespace art {

namespace {

namespace fs = std::filesystem;

// What the game writes besides its string tables: names of players, amounts, suits.
constexpr std::string_view ALWAYS =
    " !\"#$%&'()*+,-./0123456789:;<=>?@ABCDEFGHIJKLMNOPQRSTUVWXYZ[\\]^_`abcdefghijklmnopqrstuvwxyz{|}~"
    "ÀÁÂÃÄÅÆÇÈÉÊËÌÍÎÏÐÑÒÓÔÕÖ×ØÙÚÛÜÝÞßàáâãäåæçèéêëìíîïðñòóôõö÷øùúûüýþÿŒœšĞğİıŞş"
    "АБВГДЕЖЗИЙКЛМНОПРСТУФХЦЧШЩЪЫЬЭЮЯабвгдежзийклмнопрстуфхцчшщъыьэюяЁё’‘“”«»–—…•\u00A0\u2002♠♣♥♦";

Value readList() {
    const auto list = Value::tryParse(readTable("fonts.json"));
    if (!list) throw std::runtime_error("fonts.json cannot be read");
    return *list;
}

std::set<std::string> filesOf(const Value& list) {
    // A set, since several faces may name the same file, as with a collection; makeFonts then
    // copies it once.
    std::set<std::string> files;
    for (const Value& face : list["faces"].items())
        for (const char* weight : {"file", "bold"}) files.insert(base::linkText(face, weight));
    return files;
}

using Characters = std::unique_ptr<hb_set_t, void (*)(hb_set_t*)>;

void addCharacters(const std::string& file, int index, hb_set_t* characters) {
    // HarfBuzz returns null here for a file that it cannot open. The face keeps a reference of its
    // own to the blob, so both are released below. Collecting adds to the set, which lets several
    // faces fill the same one.
    hb_blob_t* blob = hb_blob_create_from_file_or_fail(fontFile(file).c_str());
    if (!blob) throw std::runtime_error("Font file unreadable: " + file);
    hb_face_t* face = hb_face_create(blob, static_cast<unsigned>(index));
    hb_face_collect_unicodes(face, characters);
    hb_face_destroy(face);
    hb_blob_destroy(blob);
}

Characters charactersFor(std::string_view locale) {
    Characters characters(hb_set_create(), hb_set_destroy);
    std::set<std::pair<std::string, int>> faces;
    const Value list = readList();
    for (const Value& face : list["faces"].items()) {
        const Value& indices = face["face"];
        // A locale with an index of its own gets that face of the file, another one the index
        // under the empty key.
        faces.emplace(base::linkText(face, "file"), base::integer(indices[indices.has(locale) ? locale : ""]));
    }
    for (const auto& [file, index] : faces) addCharacters(file, index, characters.get());
    return characters;
}

// Notices of the system hold some, and the system shows them.
bool isEmoji(char32_t character) {
    // ♥ is U+2665, below the limit and shown as text by default, so it still needs a font.
    return character >= 0x1F000 || u_hasBinaryProperty(static_cast<UChar32>(character), UCHAR_EMOJI_PRESENTATION);
}

}  // namespace

std::string missingCharacters(std::string_view text, std::string_view locale) {
    const Characters known = charactersFor(locale);
    std::string missing;
    for (std::size_t place = 0; place < text.size();) {
        const char32_t character = base::nextCharacter(text, place);
        if (character < ' ' || isEmoji(character) || hb_set_has(known.get(), character)) continue;
        // From here on the character counts as known, so a second occurrence is not reported.
        hb_set_add(known.get(), character);
        base::append(missing, character);
    }
    return missing;
}

void makeFonts(const std::string& folder) {
    std::map<std::string, std::string> texts = {{"", std::string(ALWAYS)}};
    for (const auto& table : fs::directory_iterator(artFile("../assets/strings"))) {
        std::ifstream file(table.path(), std::ios::binary);
        // The file name without its extension is the locale, and the whole content is tried.
        texts[table.path().stem()].assign(std::istreambuf_iterator<char>(file), {});
    }
    for (const auto& [locale, text] : texts)
        if (const std::string missing = missingCharacters(text, locale); !missing.empty())
            throw std::runtime_error("No font shows these characters of \"" + locale + "\": " + missing);
    const fs::path target = folder + "/fonts";
    fs::create_directories(target);
    for (const std::string& file : filesOf(readList()))
        fs::copy_file(fontFile(file), target / file, fs::copy_options::overwrite_existing);
    fs::copy_file(artFile("fonts.json"), target / "fonts.json", fs::copy_options::overwrite_existing);
}

}  // namespace art
