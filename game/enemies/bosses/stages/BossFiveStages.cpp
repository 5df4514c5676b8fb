/*
 * Keeps a stack of stages on a wheeled base acting as one boss. SetCatapultUpgrade picks how many
 * floors take part and readies them; after the drive the stages work on their own and report
 * losses back here. One counter holds the standing floors and another the gunners; when either
 * runs out, the base charges the tower. Losing stage 0 ends the whole boss, and isDestroyed then
 * makes the reports of the falling stages harmless.
 */
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/level/LevelView.h"

#include "game/characters/operators/angle/BossCharacter.h"
#include "game/combat/part/BossPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/bosses/BossEnd.h"
#include "game/enemies/bosses/BossMusic.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/meta/progression/AchievementType.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/math/Random.h"

namespace Logic::Weapon {

static constexpr const char* movementSounds[] = {"EnemyBoss1_1_Movement", "EnemyBoss1_2_Movement",
                                                 "EnemyBoss1_3_Movement"};

void BossFiveStages::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  // A stage's index is its position in the list. StageDestroyed uses it to look the stage up
  // again, so the order must stay from the base up.
  for (int i = 0; i < std::ssize(bossStagesList); i++) bossStagesList[i]->InitializeStage(*this, i, projectileControl);
  controlEnabled = false;
}

void BossFiveStages::SetCatapultUpgrade(int level) {
  // The level counts from zero and the base is not a floor. With six stages, level 2 gives 3
  // floors, so stages 0 to 3 take part; level 7 is cut to 5 with a warning. The list needs at
  // least two stages, because std::clamp requires an upper bound no lower than 1 here.
  int floors = std::clamp(level + 1, 1, static_cast<int>(bossStagesList.size()) - 1);
  if (floors != level + 1) GameMessages::Warn("Wrong stages count at boss");
  SelfLedBoss::SetCatapultUpgrade(floors);
  activeStagesCount = activeCharactersCount = floors;
  activeBossStages.clear();
  gunners.clear();
  // Both multipliers are looked up by the level counted from zero again, and must be known before
  // the loop, where SetFullHP reads the health one.
  upgradeShootSpeedMultiplier = WeaponDataLoader::instance->GetShootSpeedMultiplier(CatapultName(), floors - 1);
  upgradeHPMultiplier = WeaponDataLoader::instance->GetEnemyHPMultiplier(CatapultName(), floors - 1);
  for (const Ref<BossStage>& stage : bossStagesList) {
    if (stage->stageIndex > floors) {
      stage->DeactivateStage();
      continue;
    }
    // SetFullHP scales the health that ActivateStage has just reset, so swapping the two would
    // lose the upgrade. Only the highest floor is activated as the last stage, the one with a
    // roof.
    stage->ActivateStage(stage->stageIndex == floors);
    activeBossStages.push_back(stage);
    stage->SetFullHP(floors);
    if (stage->character) gunners.push_back(stage->character);
  }
}

void BossFiveStages::SpawnWeapon() {
  isOut = IsTouchedToTower = IsGameEnded = false;
  BossMusic::Start();
  WeaponGeneric::SpawnWeapon();
}

BossStage& BossFiveStages::BaseStage() const { return *bossStagesList.at(0); }

void BossFiveStages::OnEnabled() {
  EventManager::gameEnded.Add(this, &BossFiveStages::GameEnded);
  EventManager::continueLevel.Add(this, &BossFiveStages::GameContinue);
  WeaponGeneric::OnEnabled();
}

// The handlers come off with the same pairs that OnEnabled added. The loop is bound to this
// object's id and is stopped here as well.
void BossFiveStages::OnDisabled() {
  EventManager::gameEnded.Remove(this, &BossFiveStages::GameEnded);
  EventManager::continueLevel.Remove(this, &BossFiveStages::GameContinue);
  WeaponGeneric::OnDisabled();
  StopMovingSound();
}

// The caller's position and speed are ignored. Shooting stays locked through controlEnabled until
// StartWeaponAI opens it.
void BossFiveStages::StartWeaponMoving(float, float) {
  if (IsGameEnded) return;
  StartMovingSound();
  controlEnabled = false;
  BaseStage().StartWeaponMoving(LevelView::ToWorld({0.85f, 0.05f}).x, CatapultUpgrade(), 1);
}

void BossFiveStages::CheckIsOut() {
  if (isOut || !BossEnd::HasComeIntoView(*this)) return;
  EventManager::bossHideffect(static_cast<int>(Entrance()));
  isOut = true;
}

void BossFiveStages::StartWeaponAI() {
  // Unused floors are in this list too; StartWeaponAi returns at once on an inactive stage.
  for (const Ref<BossStage>& stage : bossStagesList) stage->StartWeaponAi();
  controlEnabled = true;
}

void BossFiveStages::SetCanShootTime() {
  int floors = CatapultUpgrade();
  // Three floors read entry 2. A floor count outside the list leaves canShootTime as it was.
  if (floors >= 1 && floors <= std::ssize(DelayAfterStartShooting))
    canShootTime = Time::game + DelayAfterStartShooting[floors - 1];
}

void BossFiveStages::StopWeaponMoving() {
  BaseStage().StopWeaponMoving();
  StopMovingSound();
}

bool BossFiveStages::IsAnyPartForMoveFrozen() const { return BossEnd::IsAnyWheelFrozen(BaseStage().bossWheels); }

void BossFiveStages::OnMovingPartUnFrozen() {
  if (BaseStage().IsMoving() || BaseStage().IsCharging()) StartMovingSound();
}

Ref<WeaponPart> BossFiveStages::GetAnyAlivePart() const {
  // Null when no stage takes part. Every stage needs at least one wall, as at(0) throws otherwise.
  if (activeBossStages.empty()) return nullptr;
  return activeBossStages.at(Random::Shared().Range(0, static_cast<int>(activeBossStages.size())))
      ->stageMainParts.at(0);
}

// The list holds the base as well, so index activeStagesCount is the highest standing floor. With
// 3 floors, losing stage 1 (1 < 3) erases it, hangs stage 2 on anew and pauses the base. Losing
// stage 3 next (index 2, count 2) erases nothing; it only releases the base if that floor was
// still dropping, since its own signal may no longer come.
void BossFiveStages::StageDestroyed(int stageIndex) {
  if (isDestroyed) return;
  if (stageIndex == 0) return DestroyAllStages();
  auto place = std::ranges::find(activeBossStages, bossStagesList.at(stageIndex));
  auto height = place - activeBossStages.begin();
  if (height < activeStagesCount) {
    (*activeBossStages.erase(place))->RedirectJoint();
    BaseStage().PauseMovement();
  } else if (place != activeBossStages.end() && (*place)->IsJointRedirecting()) {
    BossStabilized();
  }
  if (--activeStagesCount <= 0) BecomeKamikadze(true);
}

void BossFiveStages::BossStabilized() { BaseStage().UnpauseMovement(); }

void BossFiveStages::CharacterKilled() {
  // Counts one report per floor, whether the gunner or the cannon was lost first; BossStage guards
  // against a second one.
  if (--activeCharactersCount <= 0 && !isDestroyed) BecomeKamikadze(false);
}

// The flag is false when the gunners are gone but floors may stand, and true when only the base is
// left.
void BossFiveStages::BecomeKamikadze(bool justStage) {
  BaseStage().StartKamikadzeCharge(justStage);
  StartMovingSound();
}

void BossFiveStages::TowerTouched() { TearDownStack(); }

void BossFiveStages::TearDownStack() {
  // Works on a copy because StageDestroyed may erase from activeBossStages during the loop. Going
  // from the top down leaves no floor above that would need a new joint, and the base falls last.
  std::vector<Ref<BossStage>> stack = activeBossStages;
  for (auto stage = stack.rbegin(); stage != stack.rend(); ++stage) (*stage)->DestroyMainStage(nullptr);
}

void BossFiveStages::DestroyAllStages() {
  // Set before anything falls: StageDestroyed then ignores the stages' reports, and
  // WeaponDestroyed goes on instead of calling back here.
  if (std::exchange(isDestroyed, true)) return;
  SoundsManager::PlaySound("BigBomb_Explosion");
  TearDownStack();
  WeaponDestroyed();
  BossMusic::StopSoon();
}

void BossFiveStages::WeaponDestroyed() {
  using enum AchievementType;
  constexpr AchievementType byFloors[] = {Boss1FloorKill, Boss2FloorKill, Boss3FloorKill, Boss4FloorKill,
                                          Boss5FloorKill};
  if (!isDestroyed) return DestroyAllStages();  // ended from outside
  StopWeaponMoving();
  // Three floors pick the third entry, Boss3FloorKill.
  BossEnd::CountKill(*this, byFloors[std::clamp(CatapultUpgrade(), 1, 5) - 1]);
  WeaponGeneric::WeaponDestroyed();
}

void BossFiveStages::GameEnded(bool isWin) {
  // Stops the stages' work in their OnFrame and refuses new moving orders until GameContinue
  // clears it.
  IsGameEnded = true;
  if (isWin) return;
  BaseStage().StopWeaponMoving();
  BossMusic::StopSoon();
}

void BossFiveStages::StartMovingSound() {
  if (isDestroyed || IsTouchedToTower || IsGameEnded || IsAnyPartForMoveFrozen()) return;
  // An earlier loop is ended first, so repeated starts cannot stack up. One or two floors use the
  // first sound, three or four the second, five the third.
  StopMovingSound();
  SoundsManager::PlayLoop(movementSounds[std::clamp((CatapultUpgrade() - 1) / 2, 0, 2)], object.Id());
}

void BossFiveStages::StopMovingSound() {
  if (!SoundsManager::instance) return;
  // Stops every variant, so there is no need to remember which one plays.
  for (const char* sound : movementSounds) SoundsManager::StopSound(sound, object.Id());
}

}  // namespace Logic::Weapon
