#pragma once
#include "runtime/object/SceneObject.h"

class Material;

// While it is enabled, the sprite of its object looks frozen.
class FrozenLook : public Component {
  FIELDS(FrozenLook, Component)

 public:
  // Each does nothing where it has been done.
  static void AddTo(SceneObject& object);
  static void RemoveFrom(SceneObject& object);

  void ResetMaterial();

  void OnEnabled() override;
  void OnDisabled() override { ResetMaterial(); }

 private:
  std::optional<Ref<Material>> thawed;
};
