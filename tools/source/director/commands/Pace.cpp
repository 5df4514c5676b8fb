/*
 * Sets fixed recharge and damage multipliers once for each new module, so values set later are
 * kept until another module takes its place.
 */
#include "tools/source/director/commands/Pace.h"

#include "game/level/simplification/SimplificationModule.h"

void TryAtOnePace() {
  using Logic::Additional::SimplificationModule::SimplificationModule;
  static Ref<SimplificationModule> calmed;
  if (calmed == SimplificationModule::instance || !SimplificationModule::instance) return;
  calmed = SimplificationModule::instance;
  calmed->simplifiedRechargeMultiplier = 1.5f;
  calmed->simplifiedDamageMultiplier = 0.85f;
}
