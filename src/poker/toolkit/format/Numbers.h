// Chips and money as players read them.
#pragma once

namespace poker {

// Groups of digits, a fixed number of decimals: 1234.5 with 2 is "1,234.50".
std::string numberDelimiter(double number, std::string_view delimiter = ",", int fractionDigits = 0, int group = 3);

// With the delimiter of the player's language. -1: as many decimals as the number has.
std::string numberToString(double number, int fractionDigits = -1);
// "99.9K": cut, never rounded up. Beyond "T" the number goes on growing.
std::string numberToShortString(double number);
std::string numberToDoubleShortString(double number);  // two decimals
std::string numberToThousandString(double number, double step);
// In full when it has fewer characters than that, else short.
std::string numberToSmartFormat(double number, int shortFrom = 7);
std::vector<std::string> numbersToOneSmartFormat(const std::vector<double>& numbers, int shortFrom = 7);

// "$" in front of everything, the minus sign included. It counts as a character.
std::string moneyToString(double number, int fractionDigits = -1);
std::string moneyToShortString(double number);
std::string moneyToThousandString(double number, double step);
std::string moneyToSmartFormat(double number, int shortFrom = 7);
std::vector<std::string> moneyToOneSmartFormat(const std::vector<double>& numbers, int shortFrom = 7);

std::string numberToStringWithSeparator(double number, std::string_view separator = ".");
double roundTo(double number, int precision);
double roundToNearest(double number, double nearest = 1);
double floorValueBy(double value, double by);
double randRange(double min, double max);  // below the second
constexpr double gradeToRadians(double degrees) { return degrees * std::numbers::pi / 180; }

}  // namespace poker
