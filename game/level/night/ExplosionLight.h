#pragma once
#include "game/level/night/DarkModeManager.h"
#include "runtime/animation/Animator.h"

// The flash of an explosion at night. It shows once, for a second.
class ExplosionLight : public Component {
  FIELDS(ExplosionLight, Component)

 public:
  void OnStart() override { StartRoutine(Flash()); }

 private:
  Routine Flash() {
    Ref<Animator> animator = Get<Animator>();
    if (DarkModeManager::IsDark()) {
      animator->SetEnabled(true);
      co_await Seconds(static_cast<float>(animator->ClipCount()));
    }
    animator->SetEnabled(false);
    object.SetActive(false);
  }
};

class DarkModeExplosionLight : public ExplosionLight {
  FIELDS(DarkModeExplosionLight, ExplosionLight)
};
