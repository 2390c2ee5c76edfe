/*
 * Checks the judging of hands against tables of expected results that lie in the package, and
 * writes the differences to the log. TestsService asks the server about one case at a time:
 * startTestCase sends, onPacket compares or onSilence gives up, and endTestCase moves on after a
 * pause until the queue is empty. TestsServiceForPreflop asks a local service instead and runs
 * through its table in one go.
 */
#include "poker/app/debug/SelfTests.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"
#include "platform/files/Files.h"
#include "poker/panel/strength/HandStrengthServices.h"
#include "poker/server/actions/TableActions.h"
#include "poker/table/PokerModel.h"
#include "poker/tracking/ILoggerService.h"

namespace poker {

namespace {

constexpr std::string_view ERRORS = "handparam_test", ANSWERS = "handparam_test_data";
constexpr double PAUSE_BETWEEN_CASES = 100, LONGEST_SILENCE = 5000;

// The lines of a table that have enough fields. None when there is no such file.
std::optional<std::vector<std::vector<std::string>>> readTable(std::string_view name, std::size_t fields) {
    const auto text = files::read(files::inside(files::Folder::PACKAGE, "assets/" + std::string(name)));
    // A missing file gives no value, which stops the test; a file without usable lines gives an
    // empty list, and the test ends with 0 cases.
    if (!text) {
        inject<ILoggerService>()->log("TestsService.onLoadFailed");
        return {};
    }
    std::vector<std::vector<std::string>> lines;
    // Lines with too few fields, such as an empty one at the end, are skipped silently and do not
    // count as cases.
    for (const std::string& line : base::split(*text, "\r\n"))
        if (auto values = base::split(line, ","); values.size() >= fields) lines.push_back(std::move(values));
    return lines;
}

int whole(const std::string& text) { return base::toInt32(base::toNumber(text)); }

Cards cardsOf(std::string_view text) {
    Cards cards;
    // Each card takes two characters: "AhKd" gives "Ah" and "Kd", which joined writes as "Ah,Kd",
    // the form used with the server.
    for (std::size_t i = 0; i < text.size(); i += 2) cards.emplace_back(text.substr(i, 2));
    return cards;
}
std::string joined(std::string_view cards) { return base::join(cardsOf(cards), ","); }

}  // namespace

void TestsService::startErlangTest() {
    // A second run would empty the queue of the first and mix up the answers.
    if (isRunning_) return;
    // Ten, because the field with index 9 is read below; the one with index 8 is not used.
    const auto lines = readTable("test.csv", 10);
    if (!lines) return;
    cases_.clear();
    for (const auto& line : *lines)
        cases_.push_back({whole(line[0]), whole(line[1]), whole(line[2]), whole(line[3]), line[4], line[5],
                          whole(line[6]), line[7], base::toNumber(line[9])});
    // The total is kept apart since the queue shrinks with each case. The flag is set only after
    // the file has been read, so a failed start can be repeated.
    total_ = cases_.size(), errors_ = 0, isRunning_ = true;
    inject<PokerModel>()->gameLinkService()->addEventListener(GameLinkService::PACKET,
                                                              on(this, &TestsService::onPacket));
    startTestCase();
}

void TestsService::startTestCase() {
    const auto session = inject<PokerModel>();
    // Reached after the last pause, or at once when the table had no cases. The listener goes
    // here, so packets are heard for the whole run.
    if (cases_.empty()) {
        isRunning_ = false;
        session->gameLinkService()->removeEventListener(GameLinkService::PACKET, on(this, &TestsService::onPacket));
        return inject<ILoggerService>()->logch(ERRORS, total_, "cases,", errors_, "errors");
    }
    const TestCaseVO& test = cases_.front();
    inject<ILoggerService>()->log("startTestCase", test.id, "/", total_);
    // The same timer later measures the pause. endTestCase counts on its call replacing this one,
    // or the silence would be charged to a later case.
    timer_.after(LONGEST_SILENCE, on(this, &TestsService::onSilence));
    session->gameLinkService()->handparam(joined(test.hero_cards), joined(test.board_cards));
}

void TestsService::onPacket(Ref<const GameLinkPacket> packet) {
    // The queue is already empty during the pause after the last case, and front must not be
    // called then.
    if (packet->from != HANDPARAM || cases_.empty()) return;
    const auto answer = std::dynamic_pointer_cast<const ZrHandParamVO>(GameLinkService::parse(*packet));
    const TestCaseVO& test = cases_.front();
    // The answer repeats the cards it was asked about. One that comes too late, after its case was
    // given up, does not match the current case and is dropped.
    if (!answer || answer->pocket != joined(test.hero_cards) || answer->board != joined(test.board_cards)) return;
    // The board can be read without a check here, as the comparison above has failed for an absent
    // one.
    inject<ILoggerService>()->logch(ANSWERS, test.id, answer->ebh_hand, answer->ebh_level, answer->bd.value_or(""),
                                    *answer->board, *answer->pocket, answer->cb, answer->odds);
    compare("ebh_hand", answer->ebh_hand, test.EBH_hand);
    compare("ebh_level", answer->ebh_level, test.EBH_level);
    endTestCase();
}

void TestsService::compare(std::string_view what, double answer, int expected) {
    if (answer == expected) return;
    // Errors count values, not cases: a case with both a wrong hand and a wrong level adds two, a
    // silent one adds one.
    ++errors_;
    inject<ILoggerService>()->logch(ERRORS, what, "error", cases_.front().id, answer, expected);
}

void TestsService::onSilence() {
    ++errors_;
    inject<ILoggerService>()->logch(ERRORS, "no answer", cases_.front().id);
    endTestCase();
}

void TestsService::endTestCase() {
    // The case leaves the queue only now, because compare and onSilence read its id from the
    // front.
    cases_.pop_front();
    timer_.after(PAUSE_BETWEEN_CASES, on(this, &TestsService::startTestCase));
}

void TestsServiceForPreflop::startErlangTest() {
    const auto lines = readTable("test_preflop.csv", 3);
    if (!lines) return;
    const auto log = inject<ILoggerService>();
    int errors = 0;
    for (const auto& line : *lines) {
        const PreflopTestCaseVO test{whole(line[0]), cardsOf(line[1]), base::toNumber(line[2])};
        // Anything but two cards counts as 0 bars and is still compared, so a malformed line shows
        // up as an error unless it expects 0.
        const int bars = test.hero_cards.size() == 2 ? inject<HandPreFlopStrengthService>()->getHandStrengthByCards(
                                                           test.hero_cards[0], test.hero_cards[1])
                                                     : 0;
        if (bars == test.bars) continue;
        ++errors;
        log->log("TestsServiceForPreflop.startTestCase error ", test.id, base::join(test.hero_cards, ","), test.bars,
                 bars);
    }
    log->log("TestsServiceForPreflop:", lines->size(), "cases,", errors, "errors");
}

}  // namespace poker
