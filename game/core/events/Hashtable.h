/*
 * Carries named values from the raiser of an event to its listeners. The Kept overloads settle the
 * type under which a value is stored, and Get has to ask by the same rule. A missing key quietly
 * gives the fallback.
 */
#pragma once
#include <any>

#include "runtime/object/SceneObject.h"

// What a numbered event tells its listeners, by name. An entry is read as the type it was given as; an object also as
// any of its classes.
class Hashtable {
 public:
  struct Entry {
    template <class T>
    Entry(const char* key, const T& value) : key(key), value(Kept(value)) {}
    std::string key;
    std::any value;
  };

  Hashtable();
  Hashtable(std::initializer_list<Entry> entries);
  Hashtable(const Hashtable&);
  Hashtable& operator=(const Hashtable&);
  ~Hashtable();

  bool Has(std::string_view key) const { return Find(key); }
  template <class T>
  T Get(std::string_view key, T otherwise = {}) const {
    const std::any* value = Find(key);
    if (!value) return otherwise;
    if constexpr (detail::IsRef<T>::value) {
      const auto* object = std::any_cast<Ref<Object>>(value);
      // An object of another class than the one asked for gives null, not the fallback; the
      // fallback is for entries that hold no object.
      return object ? dynamic_cast<typename detail::IsRef<T>::Target*>(object->Get()) : otherwise;
    } else {
      // The type must match exactly: an entry given as 1 is an int, so Get<float> reports it and
      // returns the fallback.
      if (const T* found = std::any_cast<T>(value)) return *found;
      ReportWrongType(key);
      return otherwise;
    }
  }

 private:
  template <class T>
  static std::any Kept(const T& value) {
    return value;
  }
  template <class T>
  static std::any Kept(const Ref<T>& value) {
    // Stored under the common base, whatever class it was given as, since any_cast in Get does not
    // look through inheritance.
    return Ref<Object>(dynamic_cast<Object*>(value.Get()));
  }
  template <class T>
  static std::any Kept(T* const& value) {
    return Kept(Ref<T>(value));
  }
  // Text is copied into a string, so it is read with Get<std::string> and does not depend on the
  // raiser's characters.
  static std::any Kept(const char* const& text) { return std::string(text); }
  template <size_t length>
  static std::any Kept(const char (&text)[length]) {
    return std::string(text);
  }

  const std::any* Find(std::string_view key) const;
  static void ReportWrongType(std::string_view key);

  std::vector<Entry> entries;
};
