#pragma once
#include <cstdint>
#include <initializer_list>
#include <optional>
#include <string>
#include <type_traits>
#include <vector>

#include "runtime/math/Color.h"
#include "runtime/math/Quaternion.h"
#include "runtime/object/Enum.h"
#include "runtime/object/Ref.h"

class FieldList;
class Vocabulary;
struct Field;

// The key of a map: a text, or the number of a whole number or an enumeration.
struct MapKey {
  std::string text;
  int64_t number = 0;
};
struct MapEntry {
  MapKey key;
  void* value;
};

// All that is known about the type of a field: enough to read, write and copy it without a template in every caller.
struct FieldType {
  enum class Kind { Truth, Whole, Decimal, Numbers, Text, Enumeration, Reference, List, Truths, Optional, Map, Record };

  Kind kind;
  size_t size;
  void (*assign)(void* to, const void* from) = nullptr;  // for Copy; null: byte by byte, or element by element

  double (*get)(const void*) = nullptr;  // Truth, Whole, Decimal, Enumeration
  void (*set)(void*, double) = nullptr;
  const EnumNames& (*names)() = nullptr;     // Enumeration
  const std::string& (*target)() = nullptr;  // Reference: the name of the class it refers to
  const FieldType& (*element)() = nullptr;   // List, Optional (a list of one at most), Map
  size_t (*count)(const void*) = nullptr;
  void (*resize)(void*, size_t) = nullptr;
  void* (*at)(void*, size_t) = nullptr;
  const FieldType& (*key)() = nullptr;  // Map
  std::vector<MapEntry> (*entries)(void*) = nullptr;
  void* (*entry)(void*, const MapKey&) = nullptr;   // made if it is missing
  const std::vector<Field>& (*fields)() = nullptr;  // Record
  bool isUnsigned = false;                          // Whole

  // Whole and Enumeration with all 64 bits, which get and set would round.
  int64_t GetWhole(const void* value) const;
  void SetWhole(void* value, int64_t number) const;
  // The keys of a Map as files write them: enumerations by name.
  std::string KeyText(const MapKey& of) const;
  std::optional<MapKey> KeyFrom(const std::string& text) const;

  Vocabulary& (*vocabulary)() = nullptr;  // Text, when it names something

  bool HoldsReferences() const;
  void Copy(void* to, const void* from) const;
};

struct Field {
  std::string name;
  size_t offset;
  const FieldType* type;

  void* In(void* owner) const { return static_cast<char*>(owner) + offset; }
  void* In(Object& owner) const { return In(dynamic_cast<void*>(&owner)); }
  const void* In(const void* owner) const { return static_cast<const char*>(owner) + offset; }
};

template <class T>
const FieldType& FieldTypeOf();

// Collects the fields of one object, base classes first.
class FieldList {
 public:
  struct Place {
    template <class T>
    Place(T& field) : address(&field), type(&FieldTypeOf<T>()) {}
    void* address;
    const FieldType* type;
  };

  explicit FieldList(void* owner) : owner(static_cast<char*>(owner)) {}
  void Add(const char* names, std::initializer_list<Place> places);
  std::vector<Field> fields;

 private:
  char* owner;
};

// Makes a plain structure readable, so that it can be a field: RECORD(delay, count)
#define RECORD(...)                        \
  template <class List>                    \
  void EachField(List& list) {             \
    list.Add(#__VA_ARGS__, {__VA_ARGS__}); \
  }
// The same where the file's names are not the fields': RECORD_AS("base-code, rates", baseCode, rates)
#define RECORD_AS(names, ...)       \
  template <class List>             \
  void EachField(List& list) {      \
    list.Add(names, {__VA_ARGS__}); \
  }
// The same for one that adds to another: RECORD_OF(Wave, boss)
#define RECORD_OF(Base, ...)               \
  template <class List>                    \
  void EachField(List& list) {             \
    Base::EachField(list);                 \
    list.Add(#__VA_ARGS__, {__VA_ARGS__}); \
  }

namespace detail {
// The names that a macro was given: "delay, count"
std::vector<std::string> SplitNames(const char* list);

template <class T>
struct IsRef : std::false_type {};
template <class T>
struct IsRef<Ref<T>> : std::true_type {
  using Target = T;
};
template <class T>
struct IsList : std::false_type {};
template <class T>
struct IsList<std::vector<T>> : std::true_type {};
template <class T>
struct IsOptional : std::false_type {};
template <class T>
struct IsOptional<std::optional<T>> : std::true_type {};
template <class T>
concept IsMap = requires {
  typename T::mapped_type;
};

template <class T>
constexpr bool isNumbers = std::is_same_v<T, Vector2> || std::is_same_v<T, Vector3> || std::is_same_v<T, Vector4> ||
                           std::is_same_v<T, Color> || std::is_same_v<T, Quaternion> || std::is_same_v<T, Rect>;

template <class T>
void AssignValue(void* to, const void* from) {
  *static_cast<T*>(to) = *static_cast<const T*>(from);
}
template <class T>
double GetNumber(const void* field) {
  return static_cast<double>(*static_cast<const T*>(field));
}
template <class T>
void SetNumber(void* field, double value) {
  *static_cast<T*>(field) = static_cast<T>(value);
}

template <class T>
const std::vector<Field>& FieldsOfRecord() {
  static const std::vector<Field> fields = [] {
    T example{};
    FieldList list(&example);
    example.EachField(list);
    return list.fields;
  }();
  return fields;
}

template <class T>
std::vector<MapEntry> EntriesOfMap(void* map) {
  std::vector<MapEntry> entries;
  for (auto& [key, value] : *static_cast<T*>(map)) {
    if constexpr (std::is_same_v<typename T::key_type, std::string>)
      entries.push_back({{key}, &value});
    else
      entries.push_back({{"", static_cast<int64_t>(key)}, &value});
  }
  return entries;
}
template <class T>
void* EntryOfMap(void* map, const MapKey& key) {
  if constexpr (std::is_same_v<typename T::key_type, std::string>)
    return &(*static_cast<T*>(map))[key.text];
  else
    return &(*static_cast<T*>(map))[static_cast<typename T::key_type>(key.number)];
}

template <class T>
constexpr FieldType DescribeFieldType() {
  using Kind = FieldType::Kind;
  FieldType type{Kind::Record, sizeof(T)};
  if constexpr (!std::is_trivially_copyable_v<T> && !IsList<T>::value) type.assign = &AssignValue<T>;
  if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
    type.kind = std::is_enum_v<T>         ? Kind::Enumeration
                : std::is_same_v<T, bool> ? Kind::Truth
                : std::is_integral_v<T>   ? Kind::Whole
                                          : Kind::Decimal;
    type.isUnsigned = std::is_unsigned_v<T>;
    type.get = &GetNumber<T>;
    type.set = &SetNumber<T>;
    if constexpr (std::is_enum_v<T>)
      type.names = [](auto) { return +[]() -> const EnumNames& { return NamesOf(T{}); }; }(0);
  } else if constexpr (isNumbers<T>) {
    type.kind = Kind::Numbers;
  } else if constexpr (std::is_same_v<T, std::string>) {
    type.kind = Kind::Text;
  } else if constexpr (std::is_base_of_v<std::string, T>) {
    type.kind = Kind::Text;
    type.vocabulary = T::vocabulary;
  } else if constexpr (IsRef<T>::value) {
    type.kind = Kind::Reference;
    type.target = &TypeName<std::remove_const_t<typename IsRef<T>::Target>>;
  } else if constexpr (std::is_same_v<T, std::vector<bool>>) {
    type.kind = Kind::Truths;  // no List, for its elements have no places to point to
    type.assign = &AssignValue<T>;
  } else if constexpr (IsOptional<T>::value) {
    type.kind = Kind::Optional;
    type.element = &FieldTypeOf<typename T::value_type>;
    type.count = [](const void* one) -> size_t { return static_cast<const T*>(one)->has_value(); };
    type.resize = [](void* place, size_t count) {
      T& one = *static_cast<T*>(place);
      if (count == 0) one.reset();
      if (count > 0 && !one) one = typename T::value_type{};
    };
    type.at = [](void* one, size_t) -> void* { return &**static_cast<T*>(one); };
  } else if constexpr (IsMap<T>) {
    type.kind = Kind::Map;
    type.key = &FieldTypeOf<typename T::key_type>;
    type.element = &FieldTypeOf<typename T::mapped_type>;
    type.resize = [](void* map, size_t) { static_cast<T*>(map)->clear(); };
    type.entries = &EntriesOfMap<T>;
    type.entry = &EntryOfMap<T>;
  } else if constexpr (IsList<T>::value) {
    using Element = typename T::value_type;
    type.kind = Kind::List;
    type.element = &FieldTypeOf<Element>;
    type.count = [](const void* list) { return static_cast<const T*>(list)->size(); };
    type.resize = [](void* list, size_t count) { static_cast<T*>(list)->resize(count); };
    type.at = [](void* list, size_t index) -> void* { return &(*static_cast<T*>(list))[index]; };
  } else {
    type.fields = &FieldsOfRecord<T>;
  }
  return type;
}
}  // namespace detail

template <class T>
const FieldType& FieldTypeOf() {
  static constexpr FieldType type = detail::DescribeFieldType<T>();
  return type;
}
