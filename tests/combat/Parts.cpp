#include "runtime/Log.h"
#include "tests/ExpectError.h"
#include "tests/combat/CombatTest.h"

using Logic::Part::DamageValidationArgs;

namespace {
// Such as a fire: it hurts without being a thing of the scene.
struct Heat : IDamageSource {};
}  // namespace

TEST_F(CombatTest, APartAsksItsValidatorsByPriority) {
  WeaponPart& part = *MakeUnit({{0, 0}})->weaponParts.front();
  part.DamageValidation.AddValidator(
      1, [](WeaponPart&, DamageValidationArgs& hit) { hit.Damage += 5; }, 0);
  part.DamageValidation.AddValidator(
      2, [](WeaponPart&, DamageValidationArgs& hit) { hit.Damage /= 2; }, 100);
  part.PartHit(nullptr, 20, false, false);
  EXPECT_EQ(part.CurrentComponentHealth(), 85);

  part.DamageValidation.AddValidator(
      3, [](WeaponPart&, DamageValidationArgs& hit) { hit.DisallowDamage(); }, 50);
  part.PartHit(nullptr, 20, false, false);
  EXPECT_EQ(part.CurrentComponentHealth(), 85);
  part.DamageValidation.RemoveValidator(3);
  part.PartHit(nullptr, 20, false, false);
  EXPECT_EQ(part.CurrentComponentHealth(), 70);
}

TEST_F(CombatTest, APartTakesTheWholeHitWhenAValidatorFails) {
  ExpectError("out of order");
  WeaponPart& part = *MakeUnit({{0, 0}})->weaponParts.front();
  part.DamageValidation.AddValidator(
      1, [](WeaponPart&, DamageValidationArgs& hit) { hit.Damage = 0; }, 100);
  part.DamageValidation.AddValidator(
      2, [](WeaponPart&, DamageValidationArgs&) { throw std::runtime_error("out of order"); }, 0);
  int errors = Log::errorCount;
  Heat heat;
  part.PartHit(&heat, 20, false, false);
  EXPECT_EQ(part.CurrentComponentHealth(), 80);
  EXPECT_EQ(Log::errorCount, errors + 1);
}

TEST_F(CombatTest, APartIsSafeWhileAllItsShieldPartsStand) {
  std::vector<Ref<WeaponPart>> parts = MakeUnit({{0, 0}, {3, 0}, {6, 0}, {9, 0}})->weaponParts;
  parts[1]->shieldParts = {parts[2], parts[3]};
  parts[1]->PartHit(nullptr, 20, true, false);
  EXPECT_EQ(parts[1]->CurrentComponentHealth(), 100);
  parts[3]->PartHit(nullptr, 100, false, false);
  EXPECT_TRUE(parts[3]->IsDestroyed);
  parts[1]->PartHit(nullptr, -20, false, false);
  EXPECT_EQ(parts[1]->CurrentComponentHealth(), 80);
}
