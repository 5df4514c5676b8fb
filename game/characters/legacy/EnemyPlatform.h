#pragma once
#include "game/characters/legacy/E_dead.h"

// Carries a soldier of the older build, and takes him along when it goes.
class EnemyPlatform : public Component {
 public:
  Ref<E_dead> e_dead;
  FIELDS(EnemyPlatform, Component, e_dead)

  void Kill() {
    if (std::exchange(isUsed, true)) return;
    Destroy(Ref<SceneObject>(object));
    e_dead->DestroyEnemy();
  }
  void DestroyAfterTime() { Destroy(object, 4); }

 private:
  bool isUsed = false;
};
