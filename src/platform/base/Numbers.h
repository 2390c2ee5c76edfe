// Rounding and the texts of numbers, defined for every input and the same on every machine.
#pragma once

namespace base {

inline double roundHalfUp(double x) { return std::floor(x + 0.5); }  // -7.5 gives -7
inline double round100(double x) { return std::floor(100 * x + 0.5) / 100; }
std::int32_t toInt32(double x);  // NaN and infinities 0; cut toward zero; wraps
std::uint32_t toUint32(double x);

std::string numberText(double x);             // the shortest text that reads back, never with an exponent
std::string fixedText(double x, int digits);  // exact ties away from zero
double toNumber(std::string_view text);       // the whole text or NaN

}  // namespace base
