/*
 * Carries a name with a value that is text, a whole number or a fraction; the constructor chosen
 * by the argument's type fills exactly one of the optionals, and readers rely on that.
 */
#pragma once
#include <concepts>

#include "runtime/text/Format.h"

namespace Grindle::Assets::Scripts::Analytics::Modules {

// One named value of an event.
struct Parameter {
  Parameter(std::string name, std::string value) : ParameterName(std::move(name)), StringValue(std::move(value)) {}
  // Takes integers of any width, and bool as 0 or 1. With a plain int64_t here, an int argument
  // would be ambiguous between this and the double constructor.
  Parameter(std::string name, std::integral auto value) : ParameterName(std::move(name)), LongValue(value) {}
  Parameter(std::string name, double value) : ParameterName(std::move(name)), DoubleValue(value) {}

  std::string ToString() const {
    if (StringValue) return ParameterName + "=" + *StringValue;
    return ParameterName + "=" + (LongValue ? std::to_string(*LongValue) : FormatNumberFixed(*DoubleValue));
  }

  std::string ParameterName;
  std::optional<std::string> StringValue;
  std::optional<int64_t> LongValue;
  std::optional<double> DoubleValue;
};

}  // namespace Grindle::Assets::Scripts::Analytics::Modules
