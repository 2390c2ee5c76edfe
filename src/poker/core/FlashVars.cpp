/*
 * Keeps one map of settings in which a later merge overwrites an earlier value of the same key, so
 * the order of the calls decides who wins.
 */
#include "poker/core/FlashVars.h"

#include "platform/base/Convert.h"
#include "platform/base/Texts.h"

namespace poker {

FlashVars::FlashVars(Value defaults, const Value& launchArguments) : values_(defaults.deepCopy()) {
    if (!values_.isMap()) values_ = Value::map();
    merge(launchArguments);
}

const Value* FlashVars::find(std::string_view key) const {
    const Value& value = values_[key];
    return value.isMissing() ? nullptr : &value;
}

std::string FlashVars::text(std::string_view key, std::string_view missing) const {
    return base::text(values_, key).value_or(std::string(missing));
}

// NaN stands for no usable number, so the caller gets the fallback and not a NaN.
double FlashVars::number(std::string_view key, double missing) const {
    const double number = base::real(values_, key);
    return std::isnan(number) ? missing : number;
}

bool FlashVars::getBoolean(std::string_view key) const { return base::isTrue(values_[key]); }

// The copy matters when setCdnBase passes values_ itself: the loop would otherwise write to the
// map it walks.
void FlashVars::merge(const Value& settings) {
    const Value own = settings.deepCopy();
    for (const auto& [key, value] : own.entries()) values_.set(key, withCdn(value));
}

void FlashVars::setCdnBase(std::string base) {
    cdn_ = std::move(base);
    merge(values_);
}

// Until there is a base, the placeholder stays in the text for setCdnBase to fill.
Value FlashVars::withCdn(const Value& value) const {
    const std::string* text = value.asText();
    return text && cdn_ ? Value(base::replaceFirst(*text, "{cdn}", *cdn_)) : value;
}

}  // namespace poker
