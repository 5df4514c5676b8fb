#pragma once
#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>

#include "runtime/object/Object.h"

// The full name of a class as content writes it: Logic.Weapon.Catapult.
template <class T>
const std::string& TypeName();

struct MissingReference : std::runtime_error {
  explicit MissingReference(const std::string& type) : std::runtime_error("missing reference to a " + type) {}
};

// All that a reference consists of, without its type: fields of any reference type are read and written through it.
struct RefData {
  void* pointer = nullptr;
  uint32_t slot = 0;
  int id = 0;
  bool Lives() const { return Object::Lives(slot, id); }
};

// Refers to a scene object, a component (by its class, a base or an interface) or an asset, and reads as empty once
// that is gone. It copies like a number and keeps nothing alive.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  // What implements an interface without being an object can't be referred to: that gives an empty one. It can
  // listen to events all the same.
  Ref(T* target) {
    const Object* object = target ? ObjectOf(target) : nullptr;
    if (!object) return;
    data = {const_cast<std::remove_const_t<T>*>(target), object->Slot(), object->Id()};
  }
  Ref(T& target) : Ref(&target) {}
  template <class U>
  requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other)
      : Ref(static_cast<T*>(other.Get())) {}

  // Null when there is nothing: for code that asks. Everything else uses the arrow, which throws.
  T* Get() const { return data.Lives() ? static_cast<T*>(data.pointer) : nullptr; }
  explicit operator bool() const { return data.Lives(); }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (!data.Lives()) throw MissingReference(TypeName<T>());
    return *static_cast<T*>(data.pointer);
  }
  // The id of what it refers or referred to; 0 when it never did.
  int Id() const { return data.id; }

  friend bool operator==(const Ref& a, const Ref& b) { return (a ? a.data.id : 0) == (b ? b.data.id : 0); }

 private:
  static const Object* ObjectOf(T* target) {
    if constexpr (std::is_base_of_v<Object, T>)
      return target;
    else
      return dynamic_cast<const Object*>(target);
  }
  RefData data;
};

template <class T>
struct std::hash<Ref<T>> {
  size_t operator()(const Ref<T>& ref) const { return static_cast<size_t>(ref.Id()); }
};

namespace detail {
std::string NameFromSignature(const char* signature);
template <class T>
const char* Signature() {
  return __PRETTY_FUNCTION__;
}
}  // namespace detail

template <class T>
const std::string& TypeName() {
  static const std::string name = detail::NameFromSignature(detail::Signature<T>());
  return name;
}
