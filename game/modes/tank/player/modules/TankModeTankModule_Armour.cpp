/*
 * Pools the damage done to the plates and to the parts they cover. A validator on each such part
 * refuses the hit and passes its damage to TakeDamage, OnLateFrame settles the frame's sum, and
 * TakeRawDamage breaks plates until their number fits the health left. Once no plate stands, the
 * validators step aside and hits reach the parts again. Repairs run the other way: the health of
 * the plates sets the pool.
 */
#include "game/modes/tank/player/modules/TankModeTankModule_Armour.h"

#include "runtime/math/Random.h"

void TankModeTankModule_Armour::InternalInit(Ref<TankModeTankData>, int level) {
  if (level < 1) return;
  initialHealthForCurrentUpgrade = currentHealth = initialHealth * data->HealthScaler()[level];
  armourParts = PresentParts();
  initialArmoutPartsCount = static_cast<int>(armourParts.size());
  SetUpProtectedParts();
  for (const Ref<WeaponPart>& plate : armourParts) {
    plate->Repaired.Add(this, &Self::OnArmourPartRepaired);
    plate->Resetted.Add(this, &Self::OnPartResetted);
  }
}

// Armour that is not owned has no plates, and protects nothing.
void TankModeTankModule_Armour::ProtectParts(const std::vector<Ref<WeaponPart>>& more) {
  for (const Ref<WeaponPart>& part : more)
    if (part) protectedParts.push_back(part);
  // Before InternalInit the count is 0 and the parts are only listed; InternalInit hooks them up
  // later, so either order of calls works.
  if (initialArmoutPartsCount > 0) SetUpProtectedParts();
}

void TankModeTankModule_Armour::SetUpProtectedParts() {
  for (const auto* group : {&parts, &protectedParts})
    for (const Ref<WeaponPart>& part : *group) {
      if (!part) continue;
      // Removed first because this can run again through ProtectParts; a validator added twice
      // would count the same hit twice.
      part->DamageValidation.RemoveValidator(this, &Self::OnPartDamageValidation);
      part->DamageValidation.AddValidator(this, &Self::OnPartDamageValidation, 0);
    }
}

bool TankModeTankModule_Armour::IsAlive() const {
  return std::ranges::any_of(parts, [](const Ref<WeaponPart>& plate) { return plate && !plate->IsDestroyed(); });
}

void TankModeTankModule_Armour::OnPartDamageValidation(WeaponPart&, Logic::Part::DamageValidationArgs& args) {
  if (!IsAlive()) return;
  TakeDamage(args.Damage);
  args.DisallowDamage();
}

void TankModeTankModule_Armour::TakeDamage(float damage) {
  oneFrameSumDamage += damage;
  hasDamage = true;
}

void TankModeTankModule_Armour::OnLateFrame() {
  if (!std::exchange(hasDamage, false)) return;
  float sum = std::exchange(oneFrameSumDamage, 0);
  // With the limit at 200, a sum of 300 is multiplied by about 0.47 + 0.33 and costs about 241.
  if (sum > oneFrameDamageLimit) sum *= std::exp((110 - sum) / 255) + 0.33f;
  TakeRawDamage(sum);
}

// Measured by the health before upgrades: what those add is spent before the first plate falls.
void TankModeTankModule_Armour::TakeRawDamage(float rawDamage) {
  currentHealth -= rawDamage;
  // With 1000 health before upgrades and 4 plates, 1500 keeps 4, 750 keeps 3, and 0 or less keeps
  // none.
  float keep = std::ceil(Clamp01(currentHealth / initialHealth) * static_cast<float>(initialArmoutPartsCount));
  while (armourParts.size() > static_cast<size_t>(keep)) {
    auto chosen = armourParts.begin() + Random::Shared().Range(0, static_cast<int>(armourParts.size()));
    // Copied out before the erase, which makes the iterator invalid.
    Ref<WeaponPart> plate = *chosen;
    armourParts.erase(chosen);
    if (plate) plate->PartDestroyed(true);  // as live debris it would stick in the hull, and hurt it
  }
}

void TankModeTankModule_Armour::OnPartResetted(Ref<WeaponPart> part) {
  // A reset that belongs to a repair is left out, or the same plate would be added to the total
  // again.
  if (!part->IsRepairing()) initialArmourPartsHealth += part->GetMaxHealthWithMultiplier();
}

void TankModeTankModule_Armour::OnArmourPartRepaired(Ref<WeaponPart> part) {
  if (std::ranges::count(armourParts, part) == 0) armourParts.push_back(part);
  float health = 0;
  for (const Ref<WeaponPart>& plate : armourParts) health += plate->GetHealth();
  float fraction = initialArmourPartsHealth == 0 ? 0 : Clamp01(health / initialArmourPartsHealth);
  // With 3 of 4 equal plates whole and the fourth gone, an upgraded pool of 1500 comes back at
  // 1125.
  currentHealth = fraction * initialHealthForCurrentUpgrade;
}
