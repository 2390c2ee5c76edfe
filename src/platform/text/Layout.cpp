/*
 * Works out where each glyph and underline of a text goes. Runs come from the markup or the plain
 * text and are cleaned, shaped into glyphs, cut into lines, measured and placed. All lines are
 * measured before the first is placed, because without a fixed width the widest line decides how
 * the others are aligned. Byte positions in the joined text tie glyphs to the places where a line
 * may break.
 */
#include "platform/text/Layout.h"

#include <hb.h>
#include <unicode/brkiter.h>
#include <unicode/utext.h>

#include "platform/base/Texts.h"
#include "platform/text/Markup.h"

namespace text {

namespace {

constexpr double GUTTER = 2, LARGEST_SIZE = 500;

// A glyph before it has its line.
struct Shaped {
    Glyph glyph;
    double advance, offsetX, offsetY;
    std::size_t place;  // of its first byte in the whole text
    bool isUnderlined;
};

// Every kind of line end as "\n", a tab as a blank, nothing for other signs that control a machine.
std::string printable(std::string_view text) {
    std::string result;
    for (std::size_t place = 0; place < text.size();) {
        const char32_t character = base::nextCharacter(text, place);
        // The pair counts once, through its second sign, so "a\r\nb\rc" becomes three lines.
        if (character == '\r' && place < text.size() && text[place] == '\n') continue;
        if (character == '\r' || character == '\n') result += '\n';
        else if (character == '\t') result += ' ';
        else if (character >= ' ' && (character < 0x7F || character > 0x9F)) base::append(result, character);
    }
    return result;
}

std::vector<Run> runsOf(std::string_view text, const TextStyle& style) {
    std::vector<Run> runs = style.markup ? readMarkup(text, *style.format) : std::vector{Run{"", *style.format}};
    if (!style.markup) runs[0].text = text;
    for (Run& run : runs) {
        run.text = printable(run.text);
        // Sizes that are not above 0 become 0, and their runs are dropped below. The limit holds
        // for the size asked for; the font's scale comes on top.
        run.format.size = run.format.size > 0 ? std::min(run.format.size, LARGEST_SIZE) : 0;
    }
    std::erase_if(runs, [](const Run& run) { return run.text.empty() || run.format.size == 0; });
    for (Run& run : runs) run.format.size *= Fonts::current().scaleOf(run.format.font);
    return runs;
}

bool isEastAsian(std::string_view text) {
    constexpr char32_t FIRST_RADICAL = 0x2E80;
    for (std::size_t place = 0; place < text.size();)
        if (base::nextCharacter(text, place) >= FIRST_RADICAL) return true;
    return false;
}

// The bytes before which a line may break, in ascending order. Where no blanks part the words, a dictionary does.
std::vector<std::size_t> breaksOf(const std::string& text) {
    std::vector<std::size_t> places;
    UErrorCode error = U_ZERO_ERROR;
    UText* source = utext_openUTF8(nullptr, text.data(), static_cast<std::int64_t>(text.size()), &error);
    // For East Asian texts ICU is asked to keep phrases together rather than to allow a break
    // between nearly all characters.
    const std::unique_ptr<icu::BreakIterator> breaks(icu::BreakIterator::createLineInstance(
        isEastAsian(text) ? icu::Locale("ja@lw=phrase") : icu::Locale::getRoot(), error));
    // After a failure the list stays empty, and long lines break between any two glyphs.
    if (U_SUCCESS(error)) {
        breaks->setText(source, error);
        // ICU counts in bytes here, as the source is UTF-8, and so does Shaped::place.
        for (int place = breaks->first(); place != icu::BreakIterator::DONE; place = breaks->next())
            places.push_back(static_cast<std::size_t>(place));
    }
    utext_close(source);
    return places;
}

// Sets one text and is then used up, as set moves the result out. Pieces are ranges of shaped_,
// and result_.lines has one line for each piece in the same order. The style has to outlive it, as
// only references are kept.
class Typesetter {
public:
    explicit Typesetter(const TextStyle& style) : style_(style), format_(*style.format) {
        // A width that is not a number makes the comparison false and leaves the room endless. A
        // width of 100 with a gutter and no margins leaves 96.
        const double room = style.width - 2 * inset() - margins();
        if (style.wrap && room > 0) room_ = room;
    }

    Layout set(const std::vector<Run>& runs) {
        for (const Run& run : runs) shape(run);
        if (shaped_.empty()) return {};
        breakLines();
        for (const Piece& piece : pieces_) measure(piece);
        for (std::size_t i = 0; i < pieces_.size(); ++i) place(pieces_[i], result_.lines[i]);
        result_.width = hasWidth() ? style_.width : result_.textWidth + 2 * inset();
        result_.height = result_.textHeight + 2 * inset();
        return std::move(result_);
    }

private:
    // The glyphs of a line.
    struct Piece {
        std::size_t begin, end;
        bool startsParagraph, wraps;
    };

    bool hasWidth() const { return !std::isnan(style_.width); }
    double inset() const { return style_.gutter ? GUTTER : 0; }
    double margins() const { return format_.leftMargin + format_.rightMargin; }
    double indentOf(const Piece& piece) const { return piece.startsParagraph ? format_.indent : 0; }
    bool isBreak(const Shaped& shaped) const { return text_[shaped.place] == '\n'; }
    bool isBlank(const Shaped& shaped) const { return text_[shaped.place] == ' ' || isBreak(shaped); }

    void shape(const Run& run);
    void shape(const Run& run, const Face& face, std::size_t begin, std::size_t end);
    bool partsWord(std::size_t place, std::size_t wordBegin) const;
    void breakLines();
    void measure(const Piece& piece);
    void place(const Piece& piece, Line& line);

    const TextStyle& style_;
    const TextFormat& format_;
    double room_ = std::numeric_limits<double>::infinity();  // for a line, where lines wrap
    std::string text_;
    std::vector<Shaped> shaped_;
    std::vector<Piece> pieces_;
    Layout result_;
};

// In stretches of one face: the run's own, but for single characters that it lacks.
void Typesetter::shape(const Run& run) {
    Fonts& fonts = Fonts::current();
    // A face that has the whole run is preferred; if none has, single characters go elsewhere.
    // Where the base lacks the suits, "ab♠c" is shaped as "ab", "♠" and "c".
    const Face& base = fonts.faceFor(run.text, fonts.face(run.format.font, run.format.bold, run.format.italic));
    const Face* current = &base;
    std::size_t begin = 0;
    for (std::size_t place = 0, next = 0; place < run.text.size(); place = next) {
        const Face& face = fonts.faceFor(base::nextCharacter(run.text, next), base);
        if (&face == current) continue;
        shape(run, *current, begin, place);
        begin = place, current = &face;
    }
    shape(run, *current, begin, run.text.size());
    // Only now, because the stretches add their places to the length of the text before this run.
    text_ += run.text;
}

void Typesetter::shape(const Run& run, const Face& face, std::size_t begin, std::size_t end) {
    if (begin == end) return;
    hb_buffer_t* buffer = hb_buffer_create();
    // The shaper gets the whole run and the range within it: it sees the neighbours, and clusters
    // count from the start of the run.
    hb_buffer_add_utf8(buffer, run.text.data(), static_cast<int>(run.text.size()), static_cast<unsigned>(begin),
                       static_cast<int>(end - begin));
    hb_buffer_guess_segment_properties(buffer);
    // Script and language are guessed, but the direction is set, as glyphs are placed from left to
    // right.
    hb_buffer_set_direction(buffer, HB_DIRECTION_LTR);
    const hb_feature_t kerning{HB_TAG('k', 'e', 'r', 'n'), run.format.kerning, HB_FEATURE_GLOBAL_START,
                               HB_FEATURE_GLOBAL_END};
    hb_shape(face.shaper(run.format.size), buffer, &kerning, 1);
    unsigned count = 0;
    const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(buffer, nullptr);
    for (unsigned i = 0; i < count; ++i) {
        const bool isBreak = run.text[glyphs[i].cluster] == '\n';
        shaped_.push_back({{&face, glyphs[i].codepoint, run.format.size, 0, 0, run.format.colour},
                           isBreak ? 0 : positions[i].x_advance / 64.0,
                           positions[i].x_offset / 64.0,
                           positions[i].y_offset / 64.0,
                           text_.size() + glyphs[i].cluster,
                           run.format.underline});
    }
    hb_buffer_destroy(buffer);
}

// Whether the dictionary parts a Japanese word ending, a particle or a polite prefix from its word.
bool Typesetter::partsWord(std::size_t place, std::size_t wordBegin) const {
    const auto letter = [&](std::size_t i) {
        std::size_t byte = shaped_[i].place;
        return base::nextCharacter(text_, byte);
    };
    const auto isHiragana = [](char32_t character) { return character > 0x3040 && character < 0x30A0; };
    // A break is held back between two hiragana, before を, and behind お or ご where that sign
    // begins the word; wordBegin is the last good break.
    const char32_t before = letter(place - 1), after = letter(place);
    if (isHiragana(after)) return isHiragana(before) || after == U'を';
    return (before == U'お' || before == U'ご') && wordBegin == place - 1;
}

// Behind each "\n"; in a line that is too long at the last place that allows it, or else inside the word.
void Typesetter::breakLines() {
    const std::vector<std::size_t> places = std::isinf(room_) ? std::vector<std::size_t>() : breaksOf(text_);
    Piece line{0, 0, true, false};
    std::size_t chance = 0, makeshift = 0;
    double width = format_.indent;
    const auto finish = [&](std::size_t end, bool wraps) {
        pieces_.push_back({line.begin, end, line.startsParagraph, wraps});
        // Both break places start at the line's first glyph, which stands for none found yet. Only
        // a paragraph's first line has the indent.
        line = {end, end, !wraps, false}, chance = makeshift = end, width = wraps ? 0 : format_.indent;
    };
    for (std::size_t i = 0; i < shaped_.size(); ++i) {
        const Shaped& shaped = shaped_[i];
        if (isBreak(shaped)) {
            finish(i + 1, false);
            continue;
        }
        // Glyphs of one cluster share a place; a listed break counts only before the first of
        // them.
        const bool isNext = i > line.begin && shaped.place != shaped_[i - 1].place;
        if (isNext && std::ranges::binary_search(places, shaped.place)) (partsWord(i, chance) ? makeshift : chance) = i;
        width += shaped.advance;
        // Blanks may stand out beyond the room, and each line takes at least one glyph, so that
        // the loop moves on however narrow the room is.
        if (width <= room_ || i == line.begin || isBlank(shaped)) continue;
        finish(chance > line.begin ? chance : makeshift > line.begin ? makeshift : i, true);
        // The glyphs behind the break are counted again for the new line. With room for 50 and 10
        // for each glyph, "aaa bbb" overflows at the third b, ends its line before glyph 4 and
        // goes on there.
        i = line.begin - 1;
    }
    // A text that ends with "\n" gets an empty last line, which takes its height from the glyph
    // before it.
    finish(shaped_.size(), false);
}

void Typesetter::measure(const Piece& piece) {
    Line line;
    double size = 0;
    for (std::size_t i = piece.begin; i < piece.end; ++i)
        line.width += shaped_[i].advance, size = std::max(size, shaped_[i].glyph.size);
    // Each blank is weighed anew: where nothing wraps, blanks go only until the line fits. At 10
    // each, "abcd" and two blanks in a room of 50 lose one.
    for (std::size_t i = piece.end; i-- > piece.begin && isBlank(shaped_[i]);)  // where a line breaks they take no room
        if (piece.wraps || line.width + indentOf(piece) > room_) line.width -= shaped_[i].advance;
    if (size == 0) size = shaped_.back().glyph.size;
    line.top = result_.lines.empty() ? 0 : result_.textHeight + format_.leading;
    // With shares of 0.93 and 0.25, a size of 20 gives a height of 23.6 and a baseline 18.6 below
    // the top.
    line.height = size * (Fonts::current().ascent() + Fonts::current().descent());
    line.baseline = line.top + size * Fonts::current().ascent();
    result_.lines.push_back(line);
    result_.textHeight = line.top + line.height;
    result_.textWidth = std::max(result_.textWidth, line.width + indentOf(piece) + margins());
}

void Typesetter::place(const Piece& piece, Line& line) {
    const double room = (hasWidth() ? style_.width - 2 * inset() : result_.textWidth) - margins() - indentOf(piece);
    const double share = format_.align == Align::CENTER ? 0.5 : format_.align == Align::RIGHT ? 1 : 0;
    line.x = inset() + format_.leftMargin + indentOf(piece) + (room - line.width) * share;
    // The lines were measured without the gutter, so it is added here once.
    line.top += inset(), line.baseline += inset();
    double x = line.x;
    for (std::size_t i = piece.begin; i < piece.end; ++i) {
        const Shaped& shaped = shaped_[i];
        if (isBreak(shaped)) continue;
        Glyph glyph = shaped.glyph;
        // The shaper's y grows upwards, the layout's downwards.
        glyph.x = x + shaped.offsetX, glyph.y = line.baseline - shaped.offsetY;
        result_.glyphs.push_back(glyph);
        // One piece for each glyph; they meet because x goes on by the same advance.
        if (shaped.isUnderlined)
            result_.underlines.push_back(
                {x, line.baseline + glyph.size * 0.12, shaped.advance, std::max(1.0, glyph.size / 16), glyph.colour});
        x += shaped.advance;
    }
}

}  // namespace

bool TextStyle::operator==(const TextStyle& other) const {
    // Shared parts are equal if both are missing or their contents agree. A width that is not a
    // number never equals itself and is tested apart.
    const auto same = [](const auto& a, const auto& b) { return a == b || (a && b && *a == *b); };
    return (width == other.width || (std::isnan(width) && std::isnan(other.width))) && wrap == other.wrap &&
           markup == other.markup && gutter == other.gutter && same(format, other.format) &&
           same(filters, other.filters) && same(fill, other.fill);
}

Layout layout(std::string_view text, const TextStyle& style) { return Typesetter(style).set(runsOf(text, style)); }

}  // namespace text
