/*
 * Connects an archer's body, clothes and clips with aimingControl, which does the shooting.
 * CharacterReady ends the opening clip and starts the aim; WeaponShooted and WeaponLoaded frame
 * the recharge clip by switching the animator on and off. Death or the loss of the weapon stops
 * all this through StandDown, and ResetCharacter makes him ready again.
 */
#include "game/characters/aiming/Single_Archer.h"

#include "game/characters/aiming/EnemyAimingD.h"
#include "game/characters/aiming/SoldierGear.h"
#include "game/characters/clothes/CharacterClothes.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/animation/Animator.h"

namespace Logic::Character {

void Single_Archer::SetUpgradeState(int upgrade) {
  // Cleared first, so that no bonus from an earlier upgrade remains when he gets no clothes.
  hpIncrement = 0;
  aimingControl->archerUpgrade = upgrade;
  if (gameSide != ::GameSide::AI || !clothes) return;
  if (Ref<ClothesSetData> set = clothes->GetClothesSet(upgrade))
    clothes->EquipClothes(set, hpIncrement);
  else
    hpIncrement = clothes->EquipEnemyArcherClothes(upgrade);
}

void Single_Archer::SetEnemyStupid(bool isStupid) { aimingControl->SetEnemyStupid(isStupid); }

void Single_Archer::InitCharacter(Weapon::WeaponGeneric& weapon) {
  // Tells a ResetCharacter during the base call that he is only being prepared: it then neither
  // marks him active nor touches the bowstring.
  poolPreparings = true;
  CharacterBase::InitCharacter(weapon);
  animatorController->Set("Prepare", true);
  aimingControl->InitializeControl(*this, weapon);
  poolPreparings = isArcherActive = false;
}

void Single_Archer::ResetCharacter() {
  if (!poolPreparings) {
    isArcherActive = true;
    aimingControl->ResetBowString();  // he may have fallen with it drawn
  }
  aimingControl->ResetShhoting();
  SoldierGear::PutBack(*this, {arrowSprite}, quiverObject);
  animatorController->controller = oldAnimController;
  animatorController->Set("Recharge", false);
  animatorController->Set("Prepare", true);
  if (object.IsActive()) animatorController->Play("archer_old_sitting_to_idle", 0, 0.0f);
  animatorController->SetEnabled(true);
  CharacterBase::ResetCharacter();
  // Added after the base reset, which is why SetUpgradeState has to come earlier to count.
  stickmanHP += hpIncrement;
  SoldierGear::ResetClothes(*this);
}

void Single_Archer::CharacterReady() {
  if (IsWeaponInBubble()) return;
  animatorController->SetEnabled(false);
  animatorController->Set("Prepare", false);
  aimingControl->PrepareNextShoot();
}

void Single_Archer::WeaponShooted() {
  if (IsWeaponInBubble()) return;
  animatorController->Set("Recharge", true);
  animatorController->Play("archer_old_charge", 0, 0.0f);
  animatorController->SetEnabled(true);
}

void Single_Archer::WeaponLoaded() {
  if (IsWeaponInBubble()) return;
  animatorController->SetEnabled(false);
  animatorController->Set("Recharge", false);
}

// Stops the aim once, when the weapon is inactive and in the camera's view. Clearing
// isArcherActive keeps it from repeating until the next ResetCharacter.
void Single_Archer::OnFrame() {
  if (!isArcherActive || Time::scale == 0 || isKilled || isEscaping || isFrozen) return;
  if (parentWeapon->IsWeaponActive() || !aimingControl->IsWeaponInsideCameraView()) return;
  isArcherActive = false;
  aimingControl->StopShooting();
}

void Single_Archer::StandDown() {
  isArcherActive = false;
  // He may be stood down without an animator, but aimingControl must be there.
  if (animatorController) animatorController->SetEnabled(false);
  aimingControl->StopShooting();
}

void Single_Archer::CharacteKilled() {
  StandDown();
  CharacterBase::CharacteKilled();
}

void Single_Archer::CatapultDestroyed(bool isGroundWeapon) {
  StandDown();
  CharacterBase::CatapultDestroyed(isGroundWeapon);
}

void Single_Archer::FreeHolder() {
  // The gear is scattered after the base class has let him go; PutBack in ResetCharacter collects
  // it.
  CharacterBase::FreeHolder();
  SoldierGear::Scatter(*this, {arrowSprite}, quiverObject);
}

}  // namespace Logic::Character
