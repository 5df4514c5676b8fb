#pragma once
#include "game/characters/legacy/EnemyPlatform.h"
#include "runtime/physics/colliders/Collider.h"

// Removes its platform when it touches an object that is named like this class.
class EnemyDestroyer : public Component {
 public:
  Ref<EnemyPlatform> enemy_platform;
  FIELDS(EnemyDestroyer, Component, enemy_platform)

  void OnTriggerEnter(Collider& other) override {
    if (other.Name() == "EnemyDestroyer" && enemy_platform) enemy_platform->Kill();
  }
};
