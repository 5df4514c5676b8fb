/*
 * Turns values into JSON and back by walking their FieldType: ToJsonValue and FromSaved switch on
 * the kind and call themselves for elements, map entries and members. WriteJson and ReadJson put
 * the text around that. Passing a ReferenceWriter does more than allow references: it also changes
 * how enumerations and empty texts are written. FromSaved reads the form without one, and throws
 * on an enumeration's name.
 */
#include "runtime/storage/Json.h"

#include <charconv>

#include "runtime/storage/JsonValues.h"

namespace {
using SavedJson = nlohmann::ordered_json;

// A float as short as it can be written: 0.1 and not 0.10000000149011612.
double Shortest(float number) {
  // to_chars picks the fewest digits that still give this float, and writes no closing zero, so
  // its end is passed on. Read as a double, they are what the library prints.
  char text[32];
  char* end = std::to_chars(text, text + sizeof text, number).ptr;
  double shortest = number;
  std::from_chars(text, end, shortest);
  return shortest;
}

// Fills the value in place, so one that throws midway leaves it half filled; FromJson reads into a
// record of its own, which is then dropped.
void FromSaved(const FieldType& type, void* value, const SavedJson& json) {
  using Kind = FieldType::Kind;
  // Null leaves what is there, so an empty optional in a fresh record stays empty.
  if (json.is_null()) return;
  switch (type.kind) {
    case Kind::Truth: return type.set(value, json.get<bool>());
    case Kind::Whole:
    case Kind::Enumeration: return type.SetWhole(value, json.get<int64_t>());
    case Kind::Decimal: return type.set(value, json.get<double>());
    case Kind::Text: *static_cast<std::string*>(value) = json.get<std::string>(); return;
    case Kind::Numbers:
      // A type of 12 bytes takes three numbers. With fewer in the array, at throws; further ones
      // are ignored.
      for (size_t i = 0; i < type.size / sizeof(float); i++) static_cast<float*>(value)[i] = json.at(i).get<float>();
      return;
    case Kind::List:
      // Resized before the loop, since at needs the elements to exist. get_ref throws when the
      // JSON is no array.
      type.resize(value, json.get_ref<const SavedJson::array_t&>().size());
      for (size_t i = 0; i < json.size(); i++) FromSaved(type.element(), type.at(value, i), json[i]);
      return;
    case Kind::Truths: *static_cast<std::vector<bool>*>(value) = json.get<std::vector<bool>>(); return;
    case Kind::Optional: type.resize(value, 1); return FromSaved(type.element(), type.at(value, 0), json);
    case Kind::Map:
      // Emptied first, so that entries the map has by default don't mix with those read.
      type.resize(value, 0);
      for (const auto& [name, member] : json.get_ref<const SavedJson::object_t&>()) {
        std::optional<MapKey> key = type.KeyFrom(name);
        // Unlike an unknown member of a record, an unknown key isn't skipped.
        if (!key) throw std::invalid_argument("'" + name + "' is no key of this map");
        FromSaved(type.element(), type.entry(value, *key), member);
      }
      return;
    case Kind::Record: {
      const auto& members = json.get_ref<const SavedJson::object_t&>();
      for (const Field& field : type.fields())
        if (auto member = members.find(field.name); member != members.end())
          FromSaved(*field.type, field.In(value), member->second);
      return;
    }
    case Kind::Reference: break;
  }
  throw std::invalid_argument("a reference can't be read");
}
}  // namespace

SavedJson ToJsonValue(const FieldType& type, const void* value, const ReferenceWriter& references) {
  using Kind = FieldType::Kind;
  switch (type.kind) {
    case Kind::Truth: return type.get(value) != 0;
    case Kind::Enumeration:
      // The name is used only if it also leads back to a value; otherwise the number is written,
      // as without references.
      if (const std::string& name = type.names().Name(static_cast<int>(type.get(value)));
          references && type.names().Value(name))
        return name;
      [[fallthrough]];
    case Kind::Whole:
      // The cast makes the library print an unsigned number: a -1 from GetWhole becomes
      // 18446744073709551615.
      return type.isUnsigned ? SavedJson(static_cast<uint64_t>(type.GetWhole(value))) : SavedJson(type.GetWhole(value));
    case Kind::Decimal:
      return type.size == sizeof(float) ? Shortest(*static_cast<const float*>(value)) : type.get(value);
    case Kind::Text: {
      const auto& text = *static_cast<const std::string*>(value);
      return text.empty() && !references ? SavedJson() : SavedJson(text);
    }
    case Kind::Numbers: {
      SavedJson numbers = SavedJson::array();
      for (size_t i = 0; i < type.size / sizeof(float); i++)
        numbers.push_back(Shortest(static_cast<const float*>(value)[i]));
      return numbers;
    }
    case Kind::List: {
      SavedJson list = SavedJson::array();
      for (size_t i = 0; i < type.count(value); i++)
        list.push_back(ToJsonValue(type.element(), type.at(const_cast<void*>(value), i), references));
      return list;
    }
    case Kind::Truths: return *static_cast<const std::vector<bool>*>(value);
    case Kind::Optional:
      return type.count(value) ? ToJsonValue(type.element(), type.at(const_cast<void*>(value), 0), references)
                               : SavedJson();
    case Kind::Map: {
      SavedJson map = SavedJson::object();
      for (const MapEntry& entry : type.entries(const_cast<void*>(value)))
        map[type.KeyText(entry.key)] = ToJsonValue(type.element(), entry.value, references);
      return map;
    }
    case Kind::Record: {
      SavedJson record = SavedJson::object();
      for (const Field& field : type.fields())
        record[field.name] = ToJsonValue(*field.type, field.In(value), references);
      return record;
    }
    case Kind::Reference:
      // Without a writer this leaves the switch and throws, so a record with a reference in it
      // can't be saved at all.
      if (references) return references(type, *static_cast<const RefData*>(value));
  }
  throw std::invalid_argument("a reference can't be saved");
}

// dump throws when a text isn't valid UTF-8.
std::string detail::WriteJson(const FieldType& type, const void* value) { return ToJsonValue(type, value).dump(); }
void detail::ReadJson(const FieldType& type, void* value, const std::string& text) {
  // The whole text is parsed first, so malformed JSON throws before the value is touched.
  FromSaved(type, value, SavedJson::parse(text));
}
