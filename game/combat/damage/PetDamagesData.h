#pragma once
#include "runtime/object/Component.h"

// What a pet deals and suffers in each physics step in which it touches an enemy.
class PetDamagesData : public Component {
 public:
  float hitEnemyDamagePerTick = 0.5f;
  float hitSelfDamageForContactEnemyPerTick = 0.5f;
  FIELDS(PetDamagesData, Component, hitEnemyDamagePerTick, hitSelfDamageForContactEnemyPerTick)

  float HitEnemyDamagePerTick = 0.5f;
  float HitSelfDamageForContactEnemyPerTick = 0.5f;

  void Initialize() {
    ResetVariables();
    isInitialized = true;
  }
  void ResetVariables() {
    HitEnemyDamagePerTick = hitEnemyDamagePerTick;
    HitSelfDamageForContactEnemyPerTick = hitSelfDamageForContactEnemyPerTick;
  }

  bool isInitialized = false;
};
