#pragma once
#include <memory>
#include <optional>
#include <variant>

#include "runtime/object/Fields.h"

// What an operation that content calls by name may be given.
using OperationValue = std::variant<std::monostate, double, std::string, bool>;

struct Operation {
  using Call = void (*)(Object& target, const OperationValue& value);
  std::string name;
  Call call;
};

// Collects the operations that content may call by name, base classes first.
class OperationList {
 public:
  using Call = Operation::Call;
  template <auto operation>
  static Call Calls();

  void Add(const char* names, std::initializer_list<Call> calls);
  std::vector<Operation> operations;
};

// A class of the game as it is known at run time.
class Type {
 public:
  Type();
  Type(Type&&) noexcept;
  Type& operator=(Type&&) noexcept;
  ~Type();

  std::string name;
  const Type* base = nullptr;
  Object* (*make)() = nullptr;                                // null for abstract classes
  void* (*cast)(Object*) = nullptr;                           // to a pointer of just this class; null if it isn't one
  uint32_t callbacks = 0;                                     // the callbacks it answers, a bit each
  void (*listFields)(Object& example, FieldList&) = nullptr;  // its own, without those of its base
  void (*listOperations)(OperationList&) = nullptr;           // all

  bool Is(const Type& other) const {
    for (const Type* type = this; type; type = type->base)
      if (type == &other) return true;
    return false;
  }
  // Collected from the first object that asks, for only an object knows where its fields are.
  const std::vector<Field>& Fields(Object& example) const;
  void CopyFields(Object& from, Object& to) const;
  const std::vector<Operation>& Operations() const;
  const Field* FindField(Object& example, std::string_view name) const;
  bool HoldsReferences() const { return holdsReferences; }

  // By its full name, or null.
  static const Type* Find(std::string_view name);
  static std::vector<const Type*> AllBelow(const Type& base);
  static std::string NearestName(std::string_view wrong, const Type* base);
  // The one of this name, which may be registered later: files start up in no fixed order.
  static const Type& Named(std::string_view name);
  static const Type& Register(Type type);

 private:
  mutable std::unique_ptr<std::vector<Field>> fields;
  mutable std::unique_ptr<std::vector<Operation>> operations;
  mutable bool holdsReferences = false;
};

// Calls an operation by its name, as buttons, clips and the director do. False when there is none of that name.
bool CallOperation(Object& target, std::string_view name, const OperationValue& value = {});

// What a misspelt word most likely means.
std::string Nearest(std::string_view wrong, const std::vector<std::string>& right);

namespace detail {
// The class whose StaticType this is the signature of, named as TypeName names it.
std::string ClassOfSignature(std::string_view signature);

template <class T>
const Type& RegisterClass(const Type* base) {
  Type type;
  type.name = TypeName<T>();
  type.base = base;
  if constexpr (!std::is_abstract_v<T>) type.make = []() -> Object* { return new T(); };
  type.cast = [](Object* object) -> void* { return dynamic_cast<T*>(object); };
  type.callbacks = T::template CallbacksOf<T>();
  type.listFields = [](Object& example, FieldList& list) { static_cast<T&>(example).OwnFields(list); };
  type.listOperations = [](OperationList& list) { T::EachOperation(list); };
  return Type::Register(std::move(type));
}

template <class T>
bool RegisterInterface() {
  Type type;
  type.name = TypeName<T>();
  type.cast = [](Object* object) -> void* { return dynamic_cast<T*>(object); };
  Type::Register(std::move(type));
  return true;
}

// What the registration of a class consists of is compiled in one place only, or each batch would take seconds for the
// headers that it includes: in the batch that holds the header's folder. "batches/game/level/Own+props.cpp" holds the
// files of game/level itself and all below game/level/props.
constexpr bool IsHome(std::string_view file, std::string_view compiled) {
  if (file.ends_with(".cpp")) return true;
  constexpr std::string_view batches = "batches/", ending = ".cpp";
  size_t start = compiled.rfind(batches);
  if (start == std::string_view::npos) return false;
  std::string_view batch = compiled.substr(start + batches.size());
  std::string_view folder = batch.substr(0, batch.rfind('/') + 1);
  std::string_view names = batch.substr(folder.size(), batch.size() - folder.size() - ending.size());
  size_t place = file.starts_with(folder) ? 0 : file.rfind(folder);
  if (place == std::string_view::npos || (place > 0 && file[place - 1] != '/')) return false;
  std::string_view below = file.substr(place + folder.size());
  std::string_view wanted = below.find('/') == std::string_view::npos ? "Own" : below.substr(0, below.find('/'));
  while (true) {
    size_t end = names.find('+');
    if (names.substr(0, end) == wanted) return true;
    if (end == std::string_view::npos) return false;
    names.remove_prefix(end + 1);
  }
}
template <bool home>
struct Registration {
  template <class T, class Base>
  static constexpr bool OfClass() {
    return true;
  }
  template <class T>
  static constexpr bool OfInterface() {
    return true;
  }
};
template <>
struct Registration<true> {
  template <class T, class Base>
  static bool OfClass() {
    return RegisterClass<T>(&Base::StaticType()).cast;
  }
  template <class T>
  static bool OfInterface() {
    return RegisterInterface<T>();
  }
};

template <auto operation>
struct Caller;
template <class T, class Result, Result (T::*operation)()>
struct Caller<operation> {
  static void Call(Object& target, const OperationValue&) { (dynamic_cast<T&>(target).*operation)(); }
};
template <class T, class Result, class Argument, Result (T::*operation)(Argument)>
struct Caller<operation> {
  static void Call(Object& target, const OperationValue& value) {
    using Plain = std::decay_t<Argument>;
    T& self = dynamic_cast<T&>(target);
    if constexpr (std::is_same_v<Plain, bool>) {
      const bool* truth = std::get_if<bool>(&value);
      (self.*operation)(truth && *truth);
    } else if constexpr (std::is_arithmetic_v<Plain> || std::is_enum_v<Plain>) {
      const double* number = std::get_if<double>(&value);
      (self.*operation)(static_cast<Plain>(number ? *number : 0));
    } else {
      const std::string* text = std::get_if<std::string>(&value);
      (self.*operation)(text ? *text : std::string());
    }
  }
};
}  // namespace detail

template <auto operation>
OperationList::Call OperationList::Calls() {
  return &detail::Caller<operation>::Call;
}

// Names a class for everything: content fills these fields, a copy takes them over, and the class is found by its name.
// The list may be empty: FIELDS(Gate, Component)
#define FIELDS(Class, Base, ...)                                                          \
 public:                                                                                  \
  using Self = Class;                                                                     \
  static const Type& StaticType() {                                                       \
    static const Type& type = Type::Named(detail::ClassOfSignature(__PRETTY_FUNCTION__)); \
    return type;                                                                          \
  }                                                                                       \
  const Type& GetType() const override { return StaticType(); }                           \
  template <class List>                                                                   \
  void OwnFields([[maybe_unused]] List& list) {                                           \
    __VA_OPT__(list.Add(#__VA_ARGS__, {__VA_ARGS__});)                                    \
  }                                                                                       \
  inline static const bool registered =                                                   \
      detail::Registration<detail::IsHome(__FILE__, __BASE_FILE__)>::template OfClass<Class, Base>();

// The operations that content calls by name: buttons, animation events, delayed calls. They take nothing, or one
// number, text or truth value.
#define OPERATIONS(Base, ...)                              \
 public:                                                   \
  template <class List>                                    \
  static void EachOperation(List& list) {                  \
    Base::EachOperation(list);                             \
    list.Add(#__VA_ARGS__, {OPERATION_EACH(__VA_ARGS__)}); \
  }
// A macro can't call itself. So each step only names the next one, which the preprocessor finds when it looks at the
// text again.
#define OPERATION_CALL(name) List::template Calls<&Self::name>(),
#define OPERATION_EACH(...) __VA_OPT__(OPERATION_EXPAND(OPERATION_STEP(__VA_ARGS__)))
#define OPERATION_STEP(first, ...) OPERATION_CALL(first) __VA_OPT__(OPERATION_AGAIN OPERATION_PARENS(__VA_ARGS__))
#define OPERATION_AGAIN() OPERATION_STEP
#define OPERATION_PARENS ()
#define OPERATION_EXPAND(...) OPERATION_EXPAND3(OPERATION_EXPAND3(OPERATION_EXPAND3(__VA_ARGS__)))
#define OPERATION_EXPAND3(...) OPERATION_EXPAND2(OPERATION_EXPAND2(OPERATION_EXPAND2(__VA_ARGS__)))
#define OPERATION_EXPAND2(...) OPERATION_EXPAND1(OPERATION_EXPAND1(OPERATION_EXPAND1(__VA_ARGS__)))
#define OPERATION_EXPAND1(...) __VA_ARGS__

// An interface that references and look-ups go by: INTERFACE(IPoolable) stands behind its definition.
#define INTERFACE(Name)                         \
  inline const bool registeredInterface##Name = \
      detail::Registration<detail::IsHome(__FILE__, __BASE_FILE__)>::template OfInterface<Name>();
