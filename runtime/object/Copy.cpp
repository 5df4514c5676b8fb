/*
 * Duplicates scene objects at run time. The two passes of the copier meet in marks left on the
 * source objects: each mark holds the counterpart and the number of the round that made it, and
 * the second pass accepts a mark only when that number is its own. The free functions then rename
 * the result, place it under a parent and awaken it, in that order, while a template is returned
 * just as it was copied.
 */
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"

// Copies a tree: first every object and component with its fields, then the references that pointed inside the tree.
class Copier {
 public:
  explicit Copier(SceneObject& source) : round(++rounds) {
    top = &CopyObject(source, nullptr);
    PointIntoCopy();
  }
  SceneObject* top;

 private:
  // Recurses depth first and links parent and children directly, so children keep the order they
  // have in the source.
  SceneObject& CopyObject(SceneObject& source, Transform* parent) {
    auto& copy = *new SceneObject(source.name, source.transform.GetType());
    Note(source, copy);
    copy.tag = source.tag;
    copy.layer = source.layer;
    copy.activeSelf = source.activeSelf;
    copy.components.reserve(source.components.size());
    CopyPose(source.transform, copy.transform);
    CopyFields(source.transform, copy.transform);
    // Index 0 is left out; the transform comes with the new object and is copied above.
    for (size_t i = 1; i < source.components.size(); i++) {
      Component& component = copy.Attach(source.components[i]->GetType());
      component.enabled = source.components[i]->enabled;
      if (!source.components[i]->label.empty()) component.label = source.components[i]->label;
      CopyFields(*source.components[i], component);
    }
    copy.transform.parent = parent;
    if (parent) parent->children.push_back(&copy.transform);
    copy.transform.children.reserve(source.transform.children.size());
    for (Transform* child : source.transform.children) CopyObject(child->object, &copy.transform);
    return copy;
  }

  static void CopyPose(const Transform& from, Transform& to) {
    to.localPosition = from.localPosition;
    to.localAngles = from.localAngles;
    to.localRotation = from.localRotation;
    to.localScale = from.localScale;
  }

  void CopyFields(Component& from, Component& to) {
    Note(from, to);
    const Type& type = from.GetType();
    type.CopyFields(from, to);
    // The copied references still point where the source's do. They wait for the second pass
    // because a target further down the tree may have no copy yet.
    if (type.HoldsReferences()) withReferences.push_back(&to);
  }

  void Note(Object& source, Object& copy) {
    source.counterpart = &copy;
    source.copyRound = round;
  }

  void PointIntoCopy() {
    for (Component* component : withReferences)
      for (const Field& field : component->GetType().Fields(*component)) Redirect(*field.type, field.In(*component));
  }

  // Works in place on the copy, descending through maps, lists, optionals and records until it
  // meets a reference.
  void Redirect(const FieldType& type, void* value) {
    if (type.kind == FieldType::Kind::Reference) {
      auto& reference = *static_cast<RefData*>(value);
      if (!reference.Lives()) return;
      const Type* target = Type::Find(type.target());
      Object* pointed = target ? Object::Living(reference.slot, reference.id) : nullptr;
      // Targets outside the tree stay shared with the source, and a mark from an earlier round
      // counts as outside: if round 6 copied B and round 7 copies only A, A's reference to B is
      // kept.
      if (!pointed || pointed->copyRound != round) return;
      Object* copy = pointed->counterpart;
      reference = {target->cast(copy), copy->Slot(), copy->Id()};
    } else if (type.kind == FieldType::Kind::Map && type.element().HoldsReferences()) {
      for (const MapEntry& entry : type.entries(value)) Redirect(type.element(), entry.value);
    } else if (type.at && type.element().HoldsReferences()) {
      for (size_t i = 0; i < type.count(value); i++) Redirect(type.element(), type.at(value, i));
    } else if (type.kind == FieldType::Kind::Record) {
      for (const Field& field : type.fields()) Redirect(*field.type, field.In(value));
    }
  }

  static inline uint32_t rounds = 0;
  uint32_t round;
  std::vector<Component*> withReferences;
};

namespace {
SceneObject& Build(Ref<SceneObject> source) {
  // The copier is a temporary, but the tree it made with new outlives it.
  SceneObject& copy = *Copier(*source).top;
  copy.SetName(source->Name() + "(Clone)");
  return copy;
}
}  // namespace

SceneObject& SceneObject::CopyAsTemplate(SceneObject& source) { return *Copier(source).top; }

Ref<SceneObject> Copy(Ref<SceneObject> source, Ref<Transform> parent) {
  SceneObject& copy = Build(source);
  copy.Place(parent);
  Lifecycle::Awaken({&copy});
  return copy;
}

Ref<SceneObject> Copy(Ref<SceneObject> source, Vector3 place, const Quaternion& rotation, Ref<Transform> parent) {
  SceneObject& copy = Build(source);
  copy.Place(parent);
  // Set after the parent and before Awaken, so the copy already has its pose when it is awakened.
  copy.transform.SetPosition(place);
  copy.transform.SetRotation(rotation);
  Lifecycle::Awaken({&copy});
  return copy;
}
