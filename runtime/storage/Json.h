#pragma once
#include "runtime/object/Fields.h"

namespace detail {
std::string WriteJson(const FieldType& type, const void* value);
void ReadJson(const FieldType& type, void* value, const std::string& text);
}  // namespace detail

// A record for a save file: without blanks, enumerations as numbers, empty texts as null. A map is an object
// with free keys; RECORD_AS gives members other names than their fields have.
template <class T>
std::string ToJson(const T& record) {
  return detail::WriteJson(FieldTypeOf<T>(), &record);
}

// Fields that the text doesn't name keep their defaults; members that the record doesn't know are skipped. Throws what
// can't be read.
template <class T>
T FromJson(const std::string& text) {
  T record{};
  detail::ReadJson(FieldTypeOf<T>(), &record, text);
  return record;
}
