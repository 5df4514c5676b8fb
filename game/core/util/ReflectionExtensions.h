#pragma once
#include "runtime/object/Type.h"

// What an object's class has named with FIELDS and OPERATIONS, the members of its bases first.
namespace Utils::Reflection::ReflectionExtensions {

std::vector<const Field*> GetAllFields(Ref<Object> target, const std::function<bool(const Field&)>& predicate);
std::vector<const Operation*> GetAllMethods(Ref<Object> target, const std::function<bool(const Operation&)>& predicate);
// The same, for each class knows the operations of its bases.
inline std::vector<const Operation*> GetAllMethodsIncludedParent(
    Ref<Object> target, const std::function<bool(const Operation&)>& predicate) {
  return GetAllMethods(target, predicate);
}
// Null when there is none of this name.
const Field* GetField(Ref<Object> target, std::string_view fieldName);
const Operation* GetMethod(Ref<Object> target, std::string_view methodName);

inline bool IsList(const FieldType& type) { return type.kind == FieldType::Kind::List; }
inline const FieldType* GetListElementType(const FieldType& listType) {
  return IsList(listType) ? &listType.element() : nullptr;
}
// Of a list, an optional value or a map, whose keys come first. Throws for any other type.
const FieldType& GetGenericElementType(const FieldType& type);

}  // namespace Utils::Reflection::ReflectionExtensions
