#pragma once
#include "runtime/content/Content.h"

// The base of a table of content that exists once. Its file lies at the top of content/ and is named after its class;
// without one the table is empty.
template <class T>
class ScriptableSingleton : public Asset {
 public:
  static T& Instance() {
    if (!instance) instance = Content::Load<T>(BareName());
    if (!instance) instance = new T();  // lives for the rest of the run, as loaded ones do
    return *instance;
  }

 private:
  static std::string BareName() { return TypeName<T>().substr(TypeName<T>().find_last_of('.') + 1); }

  static inline Ref<T> instance;
};
