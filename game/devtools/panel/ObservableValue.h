#pragma once
#include "runtime/object/Event.h"

namespace IngameDebug {

// A value that tells its listeners of every write, also of one that changes nothing.
template <class T>
class ObservableValue {
 public:
  explicit ObservableValue(T defaultValue) : variable(defaultValue) {}
  T Value() const { return variable; }
  void SetValue(T value) { onValueChanged(variable = value); }
  void StartListening(auto... listener) { onValueChanged.Add(listener...); }
  void StopListening(auto... listener) { onValueChanged.Remove(listener...); }

 private:
  T variable;
  Event<T> onValueChanged;
};

}  // namespace IngameDebug
