/*
 * Carries one stage's health and its destruction, and passes the outcome up to the boss. Hits
 * reach StageHit, which draws on the wall or the roof pool; an empty wall pool takes the roof,
 * gunner, cannon and charge down with it and reports to the boss last. One-time flags guard each
 * of these losses, because the calls lead back into one another. OnFrame works the cannon only
 * while the stage stands unfrozen and the game runs.
 */
#include "game/enemies/bosses/stages/BossStage.h"

#include "game/characters/operators/angle/BossCharacter.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/part/BossPart.h"
#include "game/combat/part/PartReactions.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/level/objects/Explosive.h"
#include "runtime/input/Input.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Tween.h"

void BossStage::InitializeStage(Logic::Weapon::BossFiveStages& boss, int index,
                                Ref<Logic::Global::LevelProjectileControll> control) {
  constexpr int debrisOrder = -11;
  bossController = boss;
  stageIndex = index;
  for (const Ref<BossPart>& wall : stageMainParts) wall->InitPart(*this, true);
  for (const Ref<BossPart>& piece : stageRoofParts) piece->InitPart(*this, false);
  for (const Ref<WeaponDebris>& debris : {mainDestroyedPartsHolder, roofDestroyedPartsHolder})
    if (debris) debris->InitPart(debrisOrder, WeaponPartMaterial::Wood, nullptr);
  projectileControll = control;
  InitializeCannon();
  InitializeWheels();
  if (explosive) explosive->InitExplosive(nullptr, GameSide::AI);  // once: it remembers where it sits
}

void BossStage::ActivateStage(bool isLastStage) {
  StageMainDestroyed = false;
  // Health starts at the plain maximum here; SetFullHP scales it afterwards.
  stageMainHealth = stageMainMaximumHealth;
  stageRoofHealth = stageRoofMaximumHealth;
  mainPartsHolder->SetActive(true);
  for (const Ref<BossPart>& wall : stageMainParts) wall->ResetPart(true);
  if (roofPartsHolder) roofPartsHolder->SetActive(isLastStage);
  if (isLastStage)
    for (const Ref<BossPart>& piece : stageRoofParts) piece->ResetPart(true);
  // A stage below the top shows no roof, so its roof counts as destroyed from the start and
  // DestroyRoofStage never scatters it.
  stageRoofDestroyed = !isLastStage;
  if (explosive) explosive->ResetExplosion();
  ResetCannon();
  ResetDrive();
  object.SetActive(true);
}

void BossStage::DeactivateStage() {
  mainPartsHolder->SetActive(false);
  if (roofPartsHolder) roofPartsHolder->SetActive(false);
  object.SetActive(false);
}

// The lower a stage, the more it has to bear.
void BossStage::SetFullHP(int level) {
  // Multiplies the current values, so it must run once after each ActivateStage; a second call
  // would scale them again.
  stageRoofHealth *= bossController->upgradeHPMultiplier;
  stageMainHealth *= bossController->upgradeHPMultiplier;
  if (stageIndex > 0) {
    // With 5 floors, stage 1 gains 160 and stage 5 nothing. This bonus is added after the
    // multiplier and is not scaled by it.
    stageMainHealth += static_cast<float>(level - stageIndex) * 40;
    return;
  }
  // With 5 floors the base has six times its scaled health. Its wheels keep their mass with 5
  // floors and weigh 1.4 times as much with one, worked out from the stored mass so that it does
  // not build up over appearances.
  stageMainHealth *= static_cast<float>(1 + level);
  for (const auto& [wheel, mass] : wheelMasses) wheel->SetMass(mass * (1 + 0.1f * static_cast<float>(5 - level)));
}

void BossStage::OnFrame() {
  if (!bossController) return;
  CheckDeveloperKey();
  // The drive is checked before the entry, and the cannon is left alone while the stage drives out
  // of view.
  if (Time::scale == 0 || StageMainDestroyed || isFrozen || bossController->IsGameEnded) return;
  CheckDriveEnd();
  if (CheckEntry() && MayShoot()) WorkCannon();
}

void BossStage::CheckDeveloperKey() {
#ifndef NDEBUG
  // In debug builds, key 3 brings down stage 3.
  if (Input::KeyDown('0' + stageIndex)) StageHit(true, 100000, nullptr);
#endif
}

void BossStage::StageHit(bool isMainPart, float hitForce, Ref<Transform> hittedBy) {
  float& health = isMainPart ? stageMainHealth : stageRoofHealth;
  // The sign of the force does not matter, and health of exactly zero destroys. Further hits on an
  // empty pool end at the flag in the destroy methods.
  health -= std::fabs(hitForce);
  if (health > 0) return;
  if (isMainPart)
    DestroyMainStage(hittedBy);
  else
    DestroyRoofStage(hittedBy);
}

void BossStage::DestroyMainStage(Ref<Transform> hittedBy) {
  // Set first because the boss may tear down the stack in answer to this stage's report and reach
  // it again.
  if (std::exchange(StageMainDestroyed, true)) return;
  DestroyRoofStage(hittedBy);
  if (character) CharacterKilled();
  if (cannonLauncher) CannonDestroyed();
  if (mainDestroyedPartsHolder) {
    Scatter(*mainDestroyedPartsHolder, stageMainParts, hittedBy);
    if (cannonLauncher) cannonLauncher->PartDestroyed(false);
  }
  if (explosive) Explode(false);
  // Done while the holder is still active, so the stage lets go of its shell before its walls
  // vanish.
  FreeLoadedProjectile();
  mainPartsHolder->SetActive(false);
  bossController->StageDestroyed(stageIndex);
}

void BossStage::DestroyRoofStage(Ref<Transform> hittedBy) {
  if (std::exchange(stageRoofDestroyed, true)) return;
  if (roofDestroyedPartsHolder) Scatter(*roofDestroyedPartsHolder, stageRoofParts, hittedBy);
  if (roofPartsHolder) roofPartsHolder->SetActive(false);
}

void BossStage::Scatter(WeaponDebris& debris, const std::vector<Ref<BossPart>>& pieces, Ref<Transform> hittedBy) {
  debris.ActivateDebris(nullptr, true);
  for (const Ref<BossPart>& piece : pieces) piece->CheckStuckedProjectiles();
  // Debris flies away from whatever hit the stage, or from clearZonePosition when the boss tears
  // down the stack and passes no hitter.
  debris.AddVelocityAfterDestruction((hittedBy ? hittedBy : clearZonePosition)->Position());
  if (isFrozen) debris.SetFrozen();
  for (const Ref<BossPart>& piece : pieces) PartReactions::ThawForGood(*piece);
}

void BossStage::CharacterKilled() {
  // Gunner, cannon and the fall of the stage all lead here. Only the first may pass, or the boss
  // would count the floor twice and charge too early.
  if (!std::exchange(characterAlive, false)) return;
  if (character) character->StageDestroyed();
  bossController->CharacterKilled();
  LockCannon(true);
}

void BossStage::CannonDestroyed() {
  if (std::exchange(cannonAlive, false)) CharacterKilled();
}

void BossStage::PlayerTowerTouched() {
  bossController->IsTouchedToTower = true;
  CallAfter(0.25f, Clock::Game, this, [this] { ExplodeBase(); });
}

void BossStage::ExplodeBase() {
  if (!explosive) return;
  // Taken off its parent so that hiding the walls cannot hide the blast. Without a charge the
  // method has already returned, and the boss is not told of the touch.
  explosive->transform.SetParent(nullptr);
  if (mainDestroyedPartsHolder) mainDestroyedPartsHolder->ActivateDebris(nullptr, false);
  mainPartsHolder->SetActive(false);
  Explode(true);
  bossController->TowerTouched();
}

void BossStage::Explode(bool isTowerTouched) {
  explosive->Explode(isTowerTouched, WeaponDataLoader::instance->GetRamDamage(bossController->CatapultName(), 0), -1);
}

void BossStage::RedirectJoint() {
  for (const Ref<BossPart>& wall : stageMainParts) wall->StartRedirectJoint();
}

bool BossStage::IsJointRedirecting() const {
  // One wall without a settled joint is enough. The boss asks this when its top floor is lost, to
  // know whether the base still waits for it.
  return std::ranges::any_of(stageMainParts, [](const Ref<BossPart>& wall) { return wall->NeedRedirectJoint(); });
}

void BossStage::JointStabilized() { bossController->BossStabilized(); }
