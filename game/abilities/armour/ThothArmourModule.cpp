/*
 * Writes the armour's cooldown multiplier into the skills manager under its own id: a share of
 * 0.25 gives 0.75, while 1.4 is clamped to 1 and gives 0.
 */
#include "game/abilities/armour/ThothArmourModule.h"

#include "game/data/inventory/SkillsManager.h"

void ThothArmourModule::SetSkillsCooldownReducer(float share) {
  skillsCooldownReducer = std::clamp(share, 0.0f, 1.0f);
  WriteMultiplier();
}

void ThothArmourModule::WriteMultiplier() const {
  if (auto skills = Logic::Global::SkillsManager::instance)
    skills->SkillsCooldownMultipliers.Set(Id(), 1 - skillsCooldownReducer);
}

void ThothArmourModule::OnDestroyed() {
  if (auto skills = Logic::Global::SkillsManager::instance) skills->SkillsCooldownMultipliers.Remove(Id());
}
