#pragma once
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The names and values of an enumeration, in the order in which they were declared.
class EnumNames {
 public:
  EnumNames(const char* type, const char* declaration, bool areFlags = false);

  const std::string& Name(int value) const;  // of flags "A, B"; the number itself when no name has it
  std::optional<int> Value(std::string_view name) const;

  struct Entry {
    std::string name;
    int value;
  };
  std::string type;
  std::vector<Entry> entries;
  bool areFlags;
};

// ENUM(Side, None = 999, Left = 0, Right) defines an enumeration whose names can be read and written.
#define ENUM(Enumeration, ...)                                \
  enum class Enumeration : int { __VA_ARGS__ };               \
  inline const EnumNames& NamesOf(Enumeration) {              \
    static const EnumNames names(#Enumeration, #__VA_ARGS__); \
    return names;                                             \
  }

// The same inside a class.
#define INNER_ENUM(Enumeration, ...)                          \
  enum class Enumeration : int { __VA_ARGS__ };               \
  friend const EnumNames& NamesOf(Enumeration) {              \
    static const EnumNames names(#Enumeration, #__VA_ARGS__); \
    return names;                                             \
  }

// For an enumeration that grows and of which many headers have fields: SHARED_ENUM(Shot, Stone, Bomb) stands in its own
// header and ENUM_NAMES(Shot) in its source. Who has a field of it writes ENUM_AHEAD(Shot) and includes nothing, so
// that a new value is compiled only where values are used.
#define SHARED_ENUM(Enumeration, ...)                                              \
  enum class Enumeration : int { __VA_ARGS__ };                                    \
  inline constexpr const char* DeclarationOf(Enumeration) { return #__VA_ARGS__; } \
  const EnumNames& NamesOf(Enumeration);
#define ENUM_NAMES(Enumeration)                                               \
  const EnumNames& NamesOf(Enumeration) {                                     \
    static const EnumNames names(#Enumeration, DeclarationOf(Enumeration{})); \
    return names;                                                             \
  }
#define ENUM_AHEAD(Enumeration) \
  enum class Enumeration : int; \
  const EnumNames& NamesOf(Enumeration);

// FLAGS(Groups, None = 0, Island = 1, Ground = 2) defines a set: it has |, &, ^, ~ and HasFlag, and content writes it
// as a list of names.
#define FLAGS(Set, ...) FLAGS_WITH(inline, Set, __VA_ARGS__)
#define INNER_FLAGS(Set, ...) FLAGS_WITH(friend, Set, __VA_ARGS__)
#define FLAGS_WITH(linkage, Set, ...)                                            \
  enum class Set : int { __VA_ARGS__ };                                          \
  linkage const EnumNames& NamesOf(Set) {                                        \
    static const EnumNames names(#Set, #__VA_ARGS__, true);                      \
    return names;                                                                \
  }                                                                              \
  linkage constexpr Set operator|(Set a, Set b) { return Set(int(a) | int(b)); } \
  linkage constexpr Set operator&(Set a, Set b) { return Set(int(a) & int(b)); } \
  linkage constexpr Set operator^(Set a, Set b) { return Set(int(a) ^ int(b)); } \
  linkage constexpr Set operator~(Set a) { return Set(~int(a)); }                \
  linkage constexpr Set& operator|=(Set& a, Set b) { return a = a | b; }         \
  linkage constexpr Set& operator&=(Set& a, Set b) { return a = a & b; }         \
  linkage constexpr bool HasFlag(Set set, Set all) { return (set & all) == all; }

template <class E>
const std::string& ToText(E value) {
  return NamesOf(value).Name(static_cast<int>(value));
}

template <class E>
std::optional<E> FromText(std::string_view name) {
  std::optional<int> value = NamesOf(E{}).Value(name);
  return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}

template <class E>
std::vector<E> ValuesOf() {
  std::vector<E> values;
  for (const EnumNames::Entry& entry : NamesOf(E{}).entries) values.push_back(static_cast<E>(entry.value));
  return values;
}
