#pragma once
#include "runtime/object/Fields.h"

// A value that can be switched off, and is kept while it is.
template <class T>
struct OptionalField {
  bool isEnabled = false;
  T value{};
  RECORD(isEnabled, value)

  OptionalField() = default;
  OptionalField(T value, bool isEnabled) : isEnabled(isEnabled), value(value) {}
  OptionalField(T value) : isEnabled(Exists(value)), value(value) {}

  bool IsEnabled() const { return isEnabled; }
  void SetIsEnabled(bool on) { isEnabled = on; }
  T Value() const { return isEnabled ? value : T{}; }

 private:
  // An empty reference or text is no value.
  static bool Exists(const T& value) {
    if constexpr (detail::IsRef<T>::value)
      return static_cast<bool>(value);
    else if constexpr (std::is_same_v<T, std::string>)
      return !value.empty();
    else
      return true;
  }
};
