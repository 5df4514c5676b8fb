#pragma once
#include "game/core/scenes/SceneIndex.h"
#include "runtime/object/SceneObject.h"

// Keeps the shop buttons of the main menu in one place: a newer one goes where the one before it is.
class ShopButton : public Component {
 public:
  bool disableReposition = false;
  FIELDS(ShopButton, Component, disableReposition)

  void OnEnabled() override {
    if (!IsActiveScene(SceneIndex::MainScene)) return;
    if (!disableReposition) UpdateButtonPosition();
    instances.push_back(this);
  }
  void OnDisabled() override { std::erase(instances, Ref(this)); }

 private:
  void UpdateButtonPosition() {
    if (!instances.empty()) transform.SetLocalPosition(instances.back()->transform.LocalPosition());
  }

  static inline std::vector<Ref<ShopButton>> instances;
};
