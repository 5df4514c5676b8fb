#pragma once
#include "runtime/object/Component.h"

class FrozenLook;

// What freezes and thaws together with its object: other parts, ropes, flames, ornaments.
class PartFrozenDependency : public Component {
 public:
  std::vector<Ref<SceneObject>> depedencies;
  FIELDS(PartFrozenDependency, Component, depedencies)

  void FreezeDependencies(float duration);
  void UnfreezeDependency();

  void OnCreated() override;

 private:
  enum class DependencyType { WeaponPart, Particle, SpringRenderer };
  struct Link {
    Ref<SceneObject> object;
    DependencyType type;
    Ref<FrozenLook> addedLook;
  };
  static Link LinkTo(SceneObject& dependency);
  static void Freeze(const Link& link, float duration);
  static void Thaw(const Link& link);

  std::vector<Link> links;
  // Parts may freeze each other.
  bool freezeRecursionDefence = false, unfreezeRecursionDefence = false;
};
