// What a kill brings, and how a level is won, lost and continued.
#include "game/abilities/boosters/BoostersManager.h"
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/IBoosterWithDuration.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/records/offers/LevelModeContinuationSettings.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/enemies/framework/BatteringRamBase.h"
#include "game/enemies/framework/IBossWithEntrance.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/INeverCheers.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/controllers/LevelPetControl.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/level/night/TowerLights.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/statistics/LevelGold.h"
#include "game/level/statistics/LevelResult.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/monetisation/GamePurchaseManager.h"
#include "game/monetisation/analytics/SessionAnalyticsModule.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/weapons/ICheeringTowerCrew.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/hooks/BlockInputWhenBossArrived.h"
#include "runtime/animation/Animator.h"
#include "runtime/time/Tween.h"

namespace Logic::Global {
namespace {

Ref<EnemyWeaponController> KilledUnit(const Hashtable& args) {
  return args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
}

bool IsBossUnit(const WeaponController& unit) { return unit.CheckAbilityPresence(WeaponSpecialAbilities::IsBoss); }

// Brought along by another unit, it is none of the wave's.
bool IsAdditional(const WeaponController& unit) {
  return unit.CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit);
}

// A weapon without a crew gives an empty list, so callers can loop over the result without a test.
std::vector<Ref<Character::CharacterBase>> CrewOf(const WeaponController& unit) {
  auto* crew = dynamic_cast<ICharacterInWeapon*>(unit.weapon.Get());
  return crew ? crew->GetAllCharacters() : std::vector<Ref<Character::CharacterBase>>();
}

void CountForRound(AchievementType type) {
  AchievementManager::Instance().AchievementProgress(type, AchievementRegion::OneRound, 1);
}

}  // namespace

// After the end whoever still falls is paid for, and changes nothing else.
void LevelLogic::EnemyKilled(const Hashtable& args) {
  Ref<EnemyWeaponController> unit = KilledUnit(args);
  if (!unit) return;
  if (IsGameEnded) {
    auto* ram = dynamic_cast<Weapon::Ram::BatteringRamBase*>(unit->weapon.Get());
    if (ram && ram->HasTouchedTower()) GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByGroundKamikaze);
    // A boss that falls after the end brings no gold and is not counted.
    if (!IsBossUnit(*unit)) PayAndCount(*unit);
    return;
  }
  PayAndCount(*unit);
  // The unit has to be off the list before CheckLevelCompletion looks at it, or its own entry
  // there would keep the wave open.
  TakeOffField(*unit);
  // The fall of one named weapon can win the level while others still fight or are still to come.
  // An empty name switches this off.
  if (!thisKillEndLevel.empty() && thisKillEndLevel == unit->GetWeaponName()) LevelFinished(true);
  EventManager::enemyKilled();
  if (CheckLevelCompletion()) LevelFinished(true);
}

void LevelLogic::PayAndCount(EnemyWeaponController& unit) {
  // A unit that destroys itself pays nothing, yet it still counts as a kill.
  if (!unit.IsSelfDestructs)
    LevelGold::PayForKill(
        WeaponDataLoader::instance->GetGoldForDestroyUpgradeLevel(unit.GetWeaponName(), unit.GetCachedWeaponUpgrade()));
  // An additional unit pays gold but stays out of this count, by which HasKilledShare times the
  // bonus fliers.
  if (!IsAdditional(unit)) StatisticController::Instance().enemiesKilledInLevel++;
}

void LevelLogic::TakeOffField(EnemyWeaponController& unit) {
  std::erase(enemysOnScreen(), Ref<EnemyWeaponController>(unit));
  if (TutorialManager::IsShowingAim()) {
    EventManager::tutorialHide();
    TutorialManager::instance->DestroyFingerAndAiming();
  }
  // For an additional unit it ends here: its fall neither restarts the spawn delay nor frees a
  // lane or a place in an entry.
  if (IsAdditional(unit)) return;
  // Each kill of a wave unit sets the wait anew. If it was the last of the wave,
  // CheckLevelCompletion replaces this value with the pause between waves.
  nextSpawnDelay = waveSpawnDelay;
  FreeLanes(unit);
  mainLevel->EnemyKilled();
  RemoveEnemyFromWave(unit);
}

void LevelLogic::RemoveEnemyFromWave(WeaponController& weapon) { ReleaseFromEntry(weapon); }

// Gives the entry that has brought the unit, or -1.
int LevelLogic::ReleaseFromEntry(const WeaponController& unit) {
  // The id is taken out as it is looked up, so releasing the same unit twice gives -1 the second
  // time and cannot lower the count again.
  auto known = entryOfUnit.extract(unit.Id());
  if (!known) return -1;
  currentEnemyCountInWave[known.mapped()]--;
  return known.mapped();
}

void LevelLogic::EndEntranceOfKilledBoss(const Hashtable& args) {
  Ref<EnemyWeaponController> unit = KilledUnit(args);
  if (unit && IsBossUnit(*unit)) BlockInputWhenBossArrived::EndEntrance();
}

int LevelLogic::GetBossByController(const WeaponController& controller) {
  Ref<IBossWithEntrance> boss = controller.weapon->Get<IBossWithEntrance>();
  // A weapon without an entrance of its own gives 0.
  return boss ? static_cast<int>(boss->Entrance()) : 0;
}

void LevelLogic::UnlockBossAchievemnt(AchievementType type) {
  if (!IsGameEnded) CountForRound(type);
}

void LevelLogic::SetMoney(int moneyAmount) { LevelGold::Pay(moneyAmount); }

void LevelLogic::MultiKill(int number) {
  mainLevel->MultiKill(number);
  RewardMultiKill(number);
}

void LevelLogic::RewardMultiKill(int number) {
  // The second enemy brings 10, the third 20 and the fifth 40; below two and above five there is
  // nothing. A projectile reported at 2 and then at 3 has thus earned 30 in all.
  if (number >= 2 && number <= 5) LevelGold::PayForKill((number - 1) * 10);
  if (number == 2) {
    EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::DoubleKill}, {"value", 1}});
    CountForRound(AchievementType::DoubleKill);
  }
  if (number == 3) CountForRound(AchievementType::TrippleKill);
}

// A wave is over when nobody is left on the list and no entry has weapons to come. The call also
// moves the level on to the next wave, so it is more than a question and should not be made just
// to look.
bool LevelLogic::CheckLevelCompletion() {
  if (!enemysOnScreen().empty() || std::ranges::any_of(weaponCountInWave, [](int left) { return left > 0; }))
    return false;
  // The index starts at 0: with three waves, index 2 is the last, and the level is complete.
  if (levelWaveIndex >= levelWaveCount - 1) return true;
  // Taken before LoadWaveData, so the pause is the one set by the wave that has just fallen.
  nextSpawnDelay = nextWaveSpawnDelay;
  levelWaveIndex++;
  LoadWaveData();
  if (obstaclesController)
    obstaclesController->SpawnWaveObstacles(currentLevelData->waves.at(levelWaveIndex).obstacleSettings);
  return false;
}

void LevelLogic::LevelFinished(bool isWin) {
  // The first result stands, and later calls do nothing until a continue clears IsGameEnded.
  if (IsGameEnded) return;
  isWin ? LevelResult::OweLevel() : LevelResult::LoseLevel();
  // A bonus flier may still be shot; it tells of the win when it has left.
  if (isWin && InfoGameplayController::instance->isBirdOnScreen) {
    // IsGameEnded stays false while the win waits, so kills and a loss are still handled in full.
    // Whoever ends the wait must clear isBirdOnScreen before calling again, or the win is held
    // back once more.
    InfoGameplayController::instance->isLevelWin = true;
    return;
  }
  if (isWin) ScheduleVictoryPoses();
  IsGameEnded = true;
  mainLevel->EndGame(isWin);
  if (GamePurchaseManager::instance) GamePurchaseManager::instance->GameLost();
  shieldControll->DeactivateAtDeath();
  if (currentPlayerController) currentPlayerController->DisableWeapon();
  for (const Ref<EnemyWeaponController>& enemy : enemysOnScreen()) enemy->DisableWeapon();
  Additional::Modules::SessionAnalyticsModule::OnLevelEnded(InitController::instance->levelType, isWin);
}

void LevelLogic::ScheduleVictoryPoses() {
  // The player's weapon is remembered now but tested when the two seconds are over, as it may be
  // gone by then. The tower is looked up only at that moment.
  CallAfter(2, Clock::Real, this, [player = currentPlayerController] {
    if (!player) return;
    for (const auto& character : CrewOf(*player)) character->VictoryAnim();
    Ref<Towers::Tower> tower = InfoGameplayController::instance->playerTower;
    if (!tower) return;
    for (const auto& crew : tower->GetAllBelow<Towers::ICheeringTowerCrew>()) {
      if (!crew->CanCheer()) continue;
      // The transform is reached through Component; a crew that is not one would make this cast
      // throw.
      dynamic_cast<Component&>(*crew).transform.SetLocalScale({0.9f, 0.9f, 0.9f});
      crew->PlayVictoryAnim();
    }
  });
}

void LevelLogic::PlayerKilled() {
  if (IsGameEnded) return;
  if (InfoGameplayController& info = *InfoGameplayController::instance; info.isLevelWin) {
    // Without this, LevelFinished would see the flier and put the win off again. A win already
    // waiting thus outranks the loss of the weapon.
    info.isBirdOnScreen = false;  // his win has waited for nobody else
    return LevelFinished(true);
  }
  // A tank that has rolled over is nobody's kill: the offer terms are left alone, though the
  // enemies cheer all the same.
  bool isByEnemy = StatisticController::Instance().LostCause() != LostCause::TankRolledOver;
  for (const Ref<WeaponController>& enemy : GetAllEnemys()) {
    if (isByEnemy) GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByEnemy);
    if (isByEnemy && IsBossUnit(*enemy)) GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByBoss);
    LetEnemyCheer(*enemy);
  }
  LevelFinished(false);
  enemySpawnRoutine.Hold();
  shieldControll->DeactivateAtDeath();
}

void LevelLogic::LetEnemyCheer(WeaponController& enemy) {
  // Done before the test below, so that a ground weapon which never cheers stops driving too.
  if (auto* driver = dynamic_cast<IGroundWeapon*>(enemy.weapon.Get())) driver->StopWeaponMoving();
  if (enemy.weapon->Get<INeverCheers>()) return;
  for (const auto& character : CrewOf(enemy)) {
    if (character->IsKilled() || character->IsEscaping()) continue;
    if (Ref<Animator> animator = character->AnimatorController()) {
      // The victory pose needs a running animator at normal speed, whatever state the character
      // was in.
      animator->SetEnabled(true);
      animator->speed = 1;
    }
    character->VictoryAnim();
  }
}

void LevelLogic::ContinueGame() { StartRoutine(ContinueAfterLoss()); }

// The order matters. Enemies go back to their entries before completion is checked, so those still
// owed keep the wave open. RespawnPlayer clears IsGameEnded, without which the LevelFinished call
// here would return at once.
Routine LevelLogic::ContinueAfterLoss() {
  co_await Seconds(0.5f);
  TakeBackEnemies();
  RespawnPlayer();
  InitController::instance->EndTouch();
  GiveContinueBonus();
  // Whom another unit had let out does not come again, so nobody may be left to fight.
  if (CheckLevelCompletion()) co_return LevelFinished(true);
  StartRoutine(DelayStartLevel());
}

// The enemies of the moment leave, and come again.
void LevelLogic::TakeBackEnemies() {
  // The list is emptied first and the loop runs over what was in it, so changes to the list while
  // weapons return to their pools cannot disturb the loop.
  for (const Ref<EnemyWeaponController>& enemy : std::exchange(enemysOnScreen(), {})) {
    enemy->ReturnWeaponToPool();
    // An entry with 5 to come and 2 alive ends with 7 to come and none alive. A unit that no entry
    // has brought gives -1 and is not added anywhere.
    if (int entry = ReleaseFromEntry(*enemy); entry >= 0) weaponCountInWave[entry]++;
  }
  // All three lanes become free at once, since no ground unit is left to hold one.
  spawnedGroundCatapults = {};
}

void LevelLogic::RespawnPlayer() {
  Destroy(Ref<SceneObject>(currentPlayerController->object));
  if (auto shield = shieldControll->GetCurrentPlayerShield()) Destroy(Ref<SceneObject>(shield->object));
  InfoGameplayController& info = *InfoGameplayController::instance;
  // The fallen crew has left the weapon, and would lie at the feet of the new one.
  for (const auto& fallen : std::exchange(info.playerCharacters, {})) {
    if (!fallen) continue;
    Ref<View::ObjectDisabler> disabler = View::ObjectDisabler::Of(fallen->object);
    disabler->DisableClearing();
    disabler->EnableClearing(0);
  }
  // References to the old tower and weapon go before the new player is brought, so nothing below
  // can pick up what is being destroyed.
  info.towerParts.clear();
  info.playerTower = nullptr;
  info.playerWeaponController = nullptr;

  // From here on kills, losses and wins count again.
  IsGameEnded = false;
  // Has to come before the shields are prepared, as they are given the new weapon's controller.
  SpawnPlayer(true);
  levelPetControl->SpawnPlayerPets(false);
  projectileControl->PreparePlayerProjectilesPool();
  shieldControll->PrepareShields(currentPlayerController);
  PrepareEquippedTowerWeaponsPool();
  TowerLights::PlaceForNight();
  if (currentLevelData && currentLevelData->levelFogSettings.enableFog) SetFogInLevel();
}

void LevelLogic::GiveContinueBonus() {
  Ref<LevelModeContinuationSettings> terms = mainLevel->ContinuationSettings();
  // Without terms the call is still made, with no booster to name and a default duration, because
  // Bless also shows the effect at the tower.
  Bless(terms ? terms->bonusBooster : BoosterId::Missing, terms ? terms->boosterDuration : RangedFloat());
}

void LevelLogic::Bless(BoosterId bonus, RangedFloat duration) {
  if (auto prefab = Boosters::BoostersManager::Instance().TemplateOf(bonus)) {
    Ref<Boosters::Implementations::ABooster> booster = Copy(prefab);
    // A booster with a duration must get it before it is activated; others go straight to
    // Activate.
    if (auto timed = booster->Get<Boosters::Implementations::Interfaces::IBoosterWithDuration>())
      timed->SetRandomDuration(duration);
    booster->Activate();
  }
  if (Ref<Transform> tower = InfoGameplayController::instance->towerPosition)
    EffectManager::PlayEffect(EffectManager::EffectsType::BoosterBlessing, tower->Position(), 5);
}

}  // namespace Logic::Global
