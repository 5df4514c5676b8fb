/*
 * Runs an enemy spearman from dressing to death: his aim does the throwing, and this code starts
 * it on a reset or when he is ready and stops it through StandDown. SetUpgradeState only stores
 * the hit points of his clothes, so it must come before the ResetCharacter that adds them to
 * stickmanHP. Freezing and falling also act on the spear, which is an object of its own.
 */
#include "game/characters/aiming/Single_Spearman.h"

#include "game/characters/aiming/EnemySpearmanAiming.h"
#include "game/characters/aiming/SoldierGear.h"
#include "game/characters/clothes/CharacterClothes.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Character {

void Single_Spearman::SetUpgradeState(int upgrade) {
  hpIncrement = 0;
  if (gameSide != ::GameSide::AI || !clothes) return;
  if (Ref<ClothesSetData> set = clothes->GetClothesSet(upgrade)) {
    weaponSpriteCache = set->GetWeaponSprite();
    clothes->EquipClothes(set, hpIncrement);
  } else {
    weaponSpriteCache = Global::ClothesManager::instance->GetEnemySpearmanWeapon(upgrade);
    hpIncrement = clothes->EquipEnemySpearmanClothes(upgrade);
  }
}

void Single_Spearman::SetEnemyStupid(bool isStupid) { aimingControl->SetEnemyStupid(isStupid); }

void Single_Spearman::InitCharacter(Weapon::WeaponGeneric& weapon) {
  // While this is set, a ResetCharacter call does not start the aim; he becomes active only after
  // the base has been set up.
  poolPreparings = true;
  aimingControl->InitializeControl(*this);
  CharacterBase::InitCharacter(weapon);
  poolPreparings = false;
  isArcherActive = true;
}

void Single_Spearman::ResetCharacter() {
  CharacterBase::ResetCharacter();
  SetUnfrozen();
  stickmanHP += hpIncrement;
  if (!poolPreparings) {
    isArcherActive = true;
    aimingControl->PrepareNextShoot();
  }
  SoldierGear::ResetClothes(*this);
  aimingControl->ResetShhoting();
  SoldierGear::PutBack(spearObject, true);
}

void Single_Spearman::CharacterReady() { aimingControl->PrepareNextShoot(); }

void Single_Spearman::OnFrame() {
  if (!isArcherActive || Time::scale == 0 || isKilled || isEscaping || isFrozen) return;
  // StandDown clears isArcherActive, so the aim is stopped once and not again on each later frame.
  if (!parentWeapon->IsWeaponActive()) StandDown();
}

void Single_Spearman::SetFrozen(float duration, bool isSetFrozenMask) {
  // This runs before the base call, so isFrozen still tells of an earlier freeze and the look is
  // not added twice.
  if (isCanFreezing && !isFrozen && spearObject && spearObject->IsActive()) FrozenLook::AddTo(*spearObject);
  CharacterBase::SetFrozen(duration, isSetFrozenMask);
}

void Single_Spearman::SetUnfrozen() {
  if (spearObject) FrozenLook::RemoveFrom(*spearObject);
  CharacterBase::SetUnfrozen();
}

void Single_Spearman::StandDown() {
  isArcherActive = false;
  aimingControl->StopShooting();
}

void Single_Spearman::CharacteKilled() {
  StandDown();
  CharacterBase::CharacteKilled();
}

void Single_Spearman::CatapultDestroyed(bool isGroundWeapon) {
  StandDown();
  CharacterBase::CatapultDestroyed(isGroundWeapon);
}

void Single_Spearman::FreeHolder() {
  CharacterBase::FreeHolder();
  // No force is passed, so the spear is merely let go, while he himself gets a push.
  SoldierGear::Drop(spearObject);
  SoldierGear::KnockBack(*this);
}

}  // namespace Logic::Character
