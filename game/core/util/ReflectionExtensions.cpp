/*
 * Looks up the fields and operations of an object's class by filtering the lists its type gives.
 * The lookups by name go through the same filters, so a null target is logged in one place and
 * ends in an empty list or a null pointer.
 */
#include "game/core/util/ReflectionExtensions.h"

#include "game/core/util/Logger.h"

namespace Utils::Reflection::ReflectionExtensions {
namespace {
bool Exists(Ref<Object> target) {
  if (!target) Dev::Logger::LogError("The target object is null. Check for missing scripts.");
  return static_cast<bool>(target);
}

template <class Member>
std::vector<const Member*> Those(const std::vector<Member>& all, const std::function<bool(const Member&)>& predicate) {
  // These point into the given list and are no copies, so they hold only as long as it does.
  std::vector<const Member*> kept;
  for (const Member& member : all)
    if (predicate(member)) kept.push_back(&member);
  return kept;
}
}  // namespace

std::vector<const Field*> GetAllFields(Ref<Object> target, const std::function<bool(const Field&)>& predicate) {
  if (!Exists(target)) return {};
  return Those(target->GetType().Fields(*target), predicate);
}

std::vector<const Operation*> GetAllMethods(Ref<Object> target,
                                            const std::function<bool(const Operation&)>& predicate) {
  if (!Exists(target)) return {};
  return Those(target->GetType().Operations(), predicate);
}

const Field* GetField(Ref<Object> target, std::string_view fieldName) {
  auto found = GetAllFields(target, [&](const Field& field) { return field.name == fieldName; });
  // Of several with the same name, the first in the list's order wins.
  return found.empty() ? nullptr : found.front();
}

const Operation* GetMethod(Ref<Object> target, std::string_view methodName) {
  auto found = GetAllMethods(target, [&](const Operation& method) { return method.name == methodName; });
  return found.empty() ? nullptr : found.front();
}

const FieldType& GetGenericElementType(const FieldType& type) {
  // Asked before the element, so that a type with both yields its key's type.
  if (type.key) return type.key();
  if (type.element) return type.element();
  throw std::invalid_argument("the type is of one piece");
}

}  // namespace Utils::Reflection::ReflectionExtensions
