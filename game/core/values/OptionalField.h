#pragma once
#include "runtime/object/Fields.h"

// A value that can be switched off, and is kept while it is.
template <class T>
struct OptionalField {
  bool _isEnabled = false;
  T _value{};
  RECORD(_isEnabled, _value)

  OptionalField() = default;
  OptionalField(T value, bool isEnabled) : _isEnabled(isEnabled), _value(value) {}
  OptionalField(T value) : _isEnabled(Exists(value)), _value(value) {}

  bool IsEnabled() const { return _isEnabled; }
  void SetIsEnabled(bool on) { _isEnabled = on; }
  T Value() const { return _isEnabled ? _value : T{}; }

 private:
  // An empty reference is no value.
  static bool Exists(const T& value) {
    if constexpr (detail::IsRef<T>::value)
      return static_cast<bool>(value);
    else
      return true;
  }
};
