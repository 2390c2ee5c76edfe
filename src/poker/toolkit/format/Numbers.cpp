/*
 * Writes numbers and money as full, short or smart texts, and rounds values to a precision or a
 * step. Full texts pass through numberDelimiter, short ones through shortForm, which calls back
 * into the full form for its digits. The smart forms measure the full text and fall back to the
 * short one when it is too long. Money follows the same paths with a dollar sign in front.
 */
#include "poker/toolkit/format/Numbers.h"

#include "platform/base/Numbers.h"
#include "platform/base/Random.h"
#include "poker/strings/Strings.h"

namespace poker {

namespace {

constexpr const char* SUFFIXES[] = {"", "K", "M", "B", "T"};

// Counts the digits behind the point in the number's own text: 0.25 gives 2, a whole number 0.
int decimalsOf(double number) {
    const std::string text = base::numberText(number);
    const std::size_t point = text.find('.');
    return point == std::string::npos ? 0 : static_cast<int>(text.size() - point - 1);
}

// The order of these operations decides the texts of some numbers.
double cutToTenth(double number) { return (number < 0 ? std::ceil(number * 10) : std::floor(number * 10)) / 10; }
// Multiplying 1.15 by 100 lands just below 115 and would be cut to 1.14; by 1000 and then divided
// by 10 it gives 115 and stays 1.15.
double cutToHundredth(double number) {
    return (number < 0 ? std::ceil(number * 1000 / 10) : std::floor(number * 1000 / 10)) / 100;
}

std::string shortForm(double number, double (*cut)(double), int decimals) {
    for (std::size_t level = 0;; ++level) {
        // Cutting instead of rounding keeps 999999 at 999.9K, where rounding would reach 1000K.
        // 1234567 passes 1234.5 and ends as 1.2M.
        const double value = cut(number);
        const bool isLast = level + 1 == std::size(SUFFIXES);
        // The last suffix takes whatever is left, however large. Infinity and NaN leave at once,
        // as dividing would not bring them below 1000.
        if (std::abs(value) < 1000 || isLast || !std::isfinite(value))
            return numberToString(value, value == std::trunc(value) ? 0 : decimals) + SUFFIXES[level];
        number = value / 1000;
    }
}

// Counters write one in every frame.
std::string smartForm(double number, int shortFrom, std::string (*full)(double, int), std::string (*brief)(double)) {
    // -1 asks for the number's own decimals. Delimiters, minus and dollar sign all count towards
    // the length, and a shortFrom of 0 always gives the short form.
    std::string text = full(number, -1);
    return static_cast<int>(text.size()) >= shortFrom ? brief(number) : text;
}

std::vector<std::string> oneForm(const std::vector<double>& numbers, int shortFrom, std::string (*full)(double, int),
                                 std::string (*brief)(double)) {
    const auto isLong = [&](double number) { return static_cast<int>(full(number, -1).size()) >= shortFrom; };
    // One long text makes them all short, so numbers shown together share a form.
    const bool isShort = std::ranges::any_of(numbers, isLong);
    std::vector<std::string> texts;
    for (const double number : numbers) texts.push_back(isShort ? brief(number) : full(number, -1));
    return texts;
}

}  // namespace

std::string numberDelimiter(double number, std::string_view delimiter, int fractionDigits, int group) {
    std::string text = base::fixedText(number, fractionDigits);
    if (group <= 0 || !std::isfinite(number)) return text;
    // A leading minus moves the limit by one, so -123456 gets no delimiter right behind its sign.
    const std::size_t first = text.starts_with('-'), size = static_cast<std::size_t>(group);
    // Works leftwards from the point, or from the end without one, so inserting never shifts
    // places still to come. 1234567 gets delimiters at 4 and then at 1.
    for (std::size_t at = std::min(text.find('.'), text.size()); at > first + size;) text.insert(at -= size, delimiter);
    return text;
}

std::string numberToString(double number, int fractionDigits) {
    const std::string delimiter = Strings::getString("digits_delimiter");
    return numberDelimiter(number, delimiter, fractionDigits < 0 ? decimalsOf(number) : fractionDigits);
}

std::string numberToShortString(double number) { return shortForm(number, cutToTenth, 1); }
std::string numberToDoubleShortString(double number) { return shortForm(number, cutToHundredth, 2); }

std::string numberToThousandString(double number, double step) {
    // Only a step of whole thousands gives the K form, which rounds down: 2500 becomes 2K.
    return std::fmod(step, 1000) == 0 ? numberToString(std::floor(number / 1000)) + "K" : numberToString(number);
}

std::string numberToSmartFormat(double number, int shortFrom) {
    return smartForm(number, shortFrom, numberToString, numberToShortString);
}

std::vector<std::string> numbersToOneSmartFormat(const std::vector<double>& numbers, int shortFrom) {
    return oneForm(numbers, shortFrom, numberToString, numberToShortString);
}

std::string moneyToString(double number, int fractionDigits) { return "$" + numberToString(number, fractionDigits); }
std::string moneyToShortString(double number) { return "$" + numberToShortString(number); }
std::string moneyToThousandString(double number, double step) { return "$" + numberToThousandString(number, step); }
std::string moneyToSmartFormat(double number, int shortFrom) {
    return smartForm(number, shortFrom, moneyToString, moneyToShortString);
}

std::vector<std::string> moneyToOneSmartFormat(const std::vector<double>& numbers, int shortFrom) {
    return oneForm(numbers, shortFrom, moneyToString, moneyToShortString);
}

std::string numberToStringWithSeparator(double number, std::string_view separator) {
    return numberDelimiter(base::roundHalfUp(number), separator);
}

double roundTo(double number, int precision) {
    const double power = std::pow(10, precision);
    // With precision 2, 1.236 becomes 123.6, then 124, then 1.24.
    return base::roundHalfUp(number * power) / power;
}

double roundToNearest(double number, double nearest) {
    // A step of zero means no rounding and would otherwise divide by zero.
    if (nearest == 0) return number;
    // The inner rounding removes binary noise before the half is judged: 0.15 / 0.1 comes out just
    // under 1.5, is restored to 1.5 and so goes up to 0.2. The outer one cleans the product in the
    // same way.
    return roundTo(base::roundHalfUp(roundTo(number / nearest, 10)) * nearest, 10);
}

// Goes down for negative values too: 17 by 5 gives 15, -17 gives -20.
double floorValueBy(double value, double by) { return std::floor(value / by) * by; }
double randRange(double min, double max) { return min + (max - min) * base::random().unit(); }

}  // namespace poker
