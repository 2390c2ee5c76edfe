/*
 * Shows the lines of the log store as coloured rows in a scrolling list. init builds the list and
 * lets follow run in each frame; follow finds the lines newer than last_ by their numbers, and add
 * cuts them into pieces that fit one row each. A reader at the end is kept at the end, and one who
 * has scrolled up is not pulled down.
 */
#include "poker/app/debug/DebugConsole.h"

#include "platform/base/Texts.h"
#include "platform/device/Application.h"

namespace poker {

namespace {

constexpr double CONSOLE_WIDTH = 450, CONSOLE_HEIGHT = 250, LOG_SIZE = 7;
constexpr double WIDEST_LETTER = 0.66, LINE = 1.35;  // of the size
constexpr int MOST_ROWS = 20000;

double logSize() {  // larger where pixels are small
    constexpr double PLAIN_DPI = 163, SHARE = 0.7;
    // Up to about 233 dpi the size stays 7. At 326 dpi the scale is 2, the factor 0.7 * 2 = 1.4
    // and the size 9.8.
    const double scale = std::max(1.0, device::Application::current().dpi() / PLAIN_DPI);
    return LOG_SIZE * std::max(1.0, SHARE * scale);
}

struct Piece {
    std::string text;
    LogLevel level;
};

class ConsoleRow : public kit::Row {
public:
    ConsoleRow() { label_->applyStyle(); }

private:
    void initialize() override { addChild(label_); }
    void draw() override {
        // One colour for each LogLevel, in the order of the enum, since the level is the index. A
        // new level needs its colour here.
        static constexpr std::uint32_t COLOURS[] = {0xffffff, 0x8fc7ff, 0xb0a8d8, 0xffc46b, 0xff8080, 0xff8cff};
        const auto piece = data().as<Ref<const Piece>>();
        if (!piece) return;
        label_->setProperties(
            {.format = PlainWindow::format(logSize(), COLOURS[static_cast<std::size_t>(piece->level)])});
        label_->setText(piece->text);
    }
    const Ref<kit::Label> label_ = make<kit::Label>();
};

}  // namespace

void DebugConsole::init() {
    PlainWindow::init();
    const double size = logSize(), width = (CONSOLE_WIDTH - 2 * GAP) * unit();
    // Counts with the widest letter, so that a full piece still fits: at size 7 a letter takes
    // 4.62. Neither side contains unit(), so it cancels out.
    longest_ = static_cast<std::size_t>((CONSOLE_WIDTH - 2 * GAP) / (size * WIDEST_LETTER));
    list_->applyStyle();
    list_->setRowFactory([=] {
        const auto row = make<ConsoleRow>();
        row->setWidth(width);
        row->setHeight(std::round(size * LINE * unit()));
        return row;
    });
    list_->setSelectable(false);
    list_->setWidth(width);
    list_->setHeight((CONSOLE_HEIGHT - 4 * GAP) * unit());
    list_->setDataProvider(rows_);
    show("Log", list_);
    follow();
    addEventListener(display::ENTER_FRAME, on(this, &DebugConsole::follow));
}

void DebugConsole::follow() {
    const auto& lines = LogStore::current().lines();
    if (lines.empty() || lines.back().number == last_) return;
    // Has to be asked before rows are added, since afterwards the old position is no longer the
    // end.
    const bool isAtEnd = list_->verticalScrollPosition() >= list_->maxVerticalScrollPosition() - 1;
    // Drops the older rows in one go instead of one by one: of 20001 rows the last 10001 stay. The
    // check comes before the new lines, so a burst may pass the limit until the next call.
    if (rows_->length() > MOST_ROWS) {
        std::vector<Any> rest;
        for (int i = MOST_ROWS / 2; i < rows_->length(); ++i) rest.push_back(rows_->at(i));
        rows_->replace(std::move(rest));
    }
    // The binary search relies on numbers that rise from line to line.
    for (auto line = std::ranges::upper_bound(lines, last_, {}, &LogLine::number); line != lines.end(); ++line)
        add(*line);
    last_ = lines.back().number;
    // The list has to take in the new rows first, or the end to scroll to would be the old one.
    list_->validate();
    if (isAtEnd) list_->scrollTo(NAN, list_->maxVerticalScrollPosition(), 0);
}

// Long lines take several rows.
void DebugConsole::add(const LogLine& line) {
    for (const std::string& part : base::split(line.write(), "\n")) {
        std::string_view rest = part;
        do {
            const std::string piece = base::utf16Cut(rest, longest_);
            // An empty piece ends the loop, so blank lines get no row and a cut that yields
            // nothing cannot repeat for ever. With longest_ at 90, 200 plain characters become
            // rows of 90, 90 and 20.
            if (piece.empty()) break;
            rows_->add(std::make_shared<const Piece>(Piece{piece, line.level}));
            rest.remove_prefix(piece.size());
        } while (!rest.empty());
    }
}

}  // namespace poker
