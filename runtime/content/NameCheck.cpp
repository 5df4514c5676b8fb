/*
 * Walks a loaded object and adds a fault for each name that its vocabulary doesn't have. A tree
 * goes through InTree, its components and a single record through InFields, and InValue follows
 * the field types down through lists, records and inner assets until it reaches names. The place
 * grows along the way, so that a fault says where it stands.
 */
#include "runtime/content/NameCheck.h"

#include "runtime/animation/AnimationClip.h"
#include "runtime/canvas/controls/BoundCall.h"
#include "runtime/object/Tags.h"

namespace {
// Which object is to answer is known only in play. A name that nobody answers to is wrong in any case.
Vocabulary& OperationNames() {
  static Vocabulary operations("operation", [] {
    std::vector<std::string> names;
    for (const Type* type : Type::AllBelow(Component::StaticType()))
      for (const Operation& operation : type->Operations()) names.push_back(operation.name);
    return names;
  });
  return operations;
}

struct NameChecker {
  std::vector<std::string>& faults;

  void InTree(SceneObject& object, const std::string& outer) {
    // For a child Arm below Top this becomes "Prefabs/Top.json: Top/Arm".
    std::string place = outer + object.Name();
    Check(TagNames(), object.Tag(), place + ".tag");
    for (Component* component : object.Components()) InFields(*component, place + "." + component->GetType().name);
    for (const Ref<Transform>& child : object.transform.Children()) InTree(child->object, place + "/");
  }

  void InFields(Object& owner, const std::string& place) {
    for (const Field& field : owner.GetType().Fields(owner))
      InValue(*field.type, field.In(owner), place + "." + field.name);
  }

  void InValue(const FieldType& type, void* value, const std::string& place) {
    if (type.vocabulary) {
      Check(type.vocabulary(), *static_cast<std::string*>(value), place);
    } else if (type.kind == FieldType::Kind::List) {
      for (size_t i = 0; i < type.count(value); i++)
        InValue(type.element(), type.at(value, i), place + "[" + std::to_string(i) + "]");
    } else if (type.kind == FieldType::Kind::Record) {
      for (const Field& field : type.fields()) InValue(*field.type, field.In(value), place + "." + field.name);
      // The field type doesn't say which record it is, but each record type has a fields function
      // of its own, so its address tells a BoundCall from the rest.
      if (type.fields == &detail::FieldsOfRecord<BoundCall>)
        Check(OperationNames(), static_cast<BoundCall*>(value)->operation, place + ".operation");
      if (type.fields == &detail::FieldsOfRecord<AnimationClip::Event>)
        Check(OperationNames(), static_cast<AnimationClip::Event*>(value)->call, place + ".call");
    } else if (type.kind == FieldType::Kind::Reference) {
      auto& reference = *static_cast<RefData*>(value);
      auto* record = dynamic_cast<Asset*>(Object::Living(reference.slot, reference.id));
      // Find gives what it loads a path, so an empty one marks a record written within this one.
      // Entering one with a path would tell its faults under the wrong file.
      if (record && record->Path().empty()) InFields(*record, place);  // it stands in this file
    }
  }

  void Check(Vocabulary& vocabulary, const std::string& name, const std::string& place) {
    if (!vocabulary.Has(name)) faults.push_back(place + ": " + vocabulary.Fault(name));
  }
};
}  // namespace

void CheckNames(Object& loaded, const std::string& file, std::vector<std::string>& faults) {
  if (auto* tree = dynamic_cast<SceneObject*>(&loaded))
    NameChecker{faults}.InTree(*tree, file + ": ");
  else
    NameChecker{faults}.InFields(loaded, file + ": ");
}
