/*
 * Stores remote values in four maps, one for each type, and turns them into a record for saving.
 * The TryGet methods share Find and the Add overloads share AddTo, so lookup and duplicate
 * handling are the same for each type. A key may stand in several sections at once: after adding
 * "speed" as 2 and as 2.5f, TryGetInt gives 2 and TryGetFloat gives 2.5.
 */
#pragma once
#include <map>
#include <optional>

#include "runtime/object/Fields.h"

// A document of remote values. Each type has a section of its own, and is only ever looked for there.
class RemoteConfiguratorData {
 public:
  // Tests whether an optional holds something, not what it holds: a stored false, 0 or empty text
  // counts as present.
  bool HasKey(const std::string& key) const {
    return TryGetString(key) || TryGetBool(key) || TryGetInt(key) || TryGetFloat(key);
  }
  std::optional<std::string> TryGetString(const std::string& key) const { return Find(stringDictionary, key); }
  std::optional<bool> TryGetBool(const std::string& key) const { return Find(boolDictionary, key); }
  std::optional<int> TryGetInt(const std::string& key) const { return Find(intDictionary, key); }
  std::optional<float> TryGetFloat(const std::string& key) const { return Find(floatDictionary, key); }

  // They throw when the section holds the key already.
  void Add(const std::string& key, const std::string& value) { AddTo(stringDictionary, key, value); }
  // Without this overload a string literal would land among the bools, since C++ prefers the
  // built-in conversion from pointer to bool over the one to std::string.
  void Add(const std::string& key, const char* value) { Add(key, std::string(value)); }
  void Add(const std::string& key, bool value) { AddTo(boolDictionary, key, value); }
  void Add(const std::string& key, int value) { AddTo(intDictionary, key, value); }
  void Add(const std::string& key, float value) { AddTo(floatDictionary, key, value); }

  // The names stand in the same order as the fields; keep the two lists in step.
  RECORD_AS("str, int, bool, float", stringDictionary, intDictionary, boolDictionary, floatDictionary)

 private:
  template <class T>
  static std::optional<T> Find(const std::map<std::string, T>& section, const std::string& key) {
    // Uses find because operator[] would insert a missing key and does not work on a const map.
    auto found = section.find(key);
    return found == section.end() ? std::nullopt : std::optional<T>(found->second);
  }
  template <class T>
  static void AddTo(std::map<std::string, T>& section, const std::string& key, const T& value) {
    // emplace leaves an existing entry untouched, so a refused Add changes nothing.
    if (!section.emplace(key, value).second) throw std::invalid_argument("'" + key + "' is there already");
  }

  std::map<std::string, std::string> stringDictionary;
  std::map<std::string, int> intDictionary;
  std::map<std::string, bool> boolDictionary;
  std::map<std::string, float> floatDictionary;
};
