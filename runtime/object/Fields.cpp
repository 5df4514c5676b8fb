/*
 * Handles values whose type is known only through a FieldType, by calling its function pointers or
 * copying raw bytes. FieldList::Add supplies the offsets at which such values sit; HoldsReferences
 * and Copy recurse into nested types.
 */
#include "runtime/object/Fields.h"

#include <algorithm>
#include <cstring>

#include "runtime/text/Format.h"

bool FieldType::HoldsReferences() const {
  if (kind == Kind::Reference) return true;
  if (element) return element().HoldsReferences();
  if (kind != Kind::Record) return false;
  const std::vector<Field>& inner = fields();
  return std::any_of(inner.begin(), inner.end(), [](const Field& field) { return field.type->HoldsReferences(); });
}

int64_t FieldType::GetWhole(const void* value) const {
  // A double holds every whole number only up to 2^53, so 9007199254740993 would come back as
  // 9007199254740992; eight-byte values are copied as bits instead.
  if (size != sizeof(int64_t)) return static_cast<int64_t>(get(value));
  int64_t number;
  std::memcpy(&number, value, size);
  return number;
}

void FieldType::SetWhole(void* value, int64_t number) const {
  if (size != sizeof(int64_t)) return set(value, static_cast<double>(number));
  std::memcpy(value, &number, size);
}

std::string FieldType::KeyText(const MapKey& of) const {
  if (key().kind == Kind::Text) return of.text;
  return key().names ? key().names().Name(static_cast<int>(of.number)) : std::to_string(of.number);
}

std::optional<MapKey> FieldType::KeyFrom(const std::string& text) const {
  if (key().kind == Kind::Text) return MapKey{text};
  // Numbers are tried first, since KeyText writes one for an enumeration value without a name.
  std::optional<int64_t> number = ParseInt64(text);
  if (!number && key().names) number = key().names().Value(text);
  if (!number) return std::nullopt;
  return MapKey{"", *number};
}

// Lists are copied here and not by an assignment of their own type, which would take each class a while to compile.
void FieldType::Copy(void* to, const void* from) const {
  if (assign) return assign(to, from);
  if (kind != Kind::List) {
    std::memcpy(to, from, size);
    return;
  }
  const FieldType& inner = element();
  size_t all = count(from);
  resize(to, all);
  void* source = const_cast<void*>(from);  // only read
  // Elements without assign can be copied as one block of bytes, except lists, which lack it too
  // but own memory. An empty list has no element 0 to take the address of.
  if (all > 0 && !inner.assign && inner.kind != Kind::List)
    std::memcpy(at(to, 0), at(source, 0), all * inner.size);
  else
    for (size_t i = 0; i < all; i++) inner.Copy(at(to, i), at(source, i));
}

void FieldList::Add(const char* names, std::initializer_list<Place> places) {
  std::vector<std::string> split = detail::SplitNames(names);
  size_t index = 0;
  // Needs a name for each place. Offsets are distances from the owner, so fields taken from one
  // example serve other objects of its type.
  for (const Place& place : places)
    fields.push_back({split[index++], static_cast<size_t>(static_cast<char*>(place.address) - owner), place.type});
}

// Drops white space wherever it stands; an empty text still gives one empty name.
std::vector<std::string> detail::SplitNames(const char* list) {
  std::vector<std::string> names(1);
  for (const char* at = list; *at; at++) {
    if (*at == ',')
      names.emplace_back();
    else if (!std::isspace(static_cast<unsigned char>(*at)))
      names.back() += *at;
  }
  return names;
}
