/*
 * Follows a tank level from the kills to its end: pays gold, decides between win and defeat, saves
 * the result and brings up the windows, or puts a beaten player back on the road. An ordinary win
 * takes two steps. Crossing the finish marks it as pending, and then the stop behind the finish or
 * the death of the tank leads to EndLevel, which ends the game and records the win. IsGameEnded
 * keeps that from happening twice and is cleared when the player continues. RecordWin leaves
 * levelRewardPaid for the delayed ReceiveLevelRewards, which picks the window by it.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/caching/CachedBounds.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/ActivationStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/economy/currency/GameCurrencyManager.h"
#include "game/economy/offers/GoldOffersModule.h"
#include "game/economy/offers/OfferTermsType.h"
#include "game/enemies/framework/BatteringRamBase.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/level/statistics/LevelGold.h"
#include "game/level/statistics/LevelResult.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/level/LevelMarkers.h"
#include "game/modes/tank/level/LevelRewardData.h"
#include "game/modes/tank/level/TankModeContinueGameBossFighting.h"
#include "game/modes/tank/level/TankModeLevelTimer.h"
#include "game/modes/tank/level/TankModeStars.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "game/modes/tank/windows/UIBossRewardPresenter.h"
#include "game/modes/tankworld/levels/DestroyAtOnce.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/follow/CameraBrain.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;
using Logic::Global::StatisticController;
using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {
// The last source of damage alone decides. An enemy shot almost to pieces and finished by the ram
// counts as rammed, and one without any source does not.
bool WasRammed(const EnemyWeaponController& enemy) {
  return dynamic_cast<RamDamageHandler*>(enemy.weapon->LastDamageSource.Get());
}

// A new tank that fell on a gate or a tower would end on its back, so it comes down before them.
Vector2 LandingPlace(Vector2 wish) {
  constexpr float farthestBack = 60, step = 2;
  constexpr Vector2 tank{24, 9}, itsMiddle{3, 9.5f};  // above the rubble that it can drive over
  const PhysicsFilter bars{.layers = Layers::Mask({"Obstacle"}), .triggers = false};
  // The ground is looked for from the top edge of the camera's view downwards.
  float sky = Camera::Main()->View().Max().y;
  // Tries the wished place first and then steps back. From x = 100 it tests 100, 98, 96 and so on
  // to 40, which makes 31 places, and takes the first that has ground and no obstacle in the box.
  for (float x = wish.x; x >= wish.x - farthestBack; x -= step)
    if (auto ground = GroundBelow({x, sky}); ground && Physics::OverlapBox(*ground + itsMiddle, tank, 0, bars).empty())
      return *ground;
  // With no free place in reach the wished x is taken in spite of the obstacles, and without
  // ground there the wish itself.
  return GroundBelow({wish.x, sky}).value_or(wish);
}

// Only the first win brings it.
LevelReward RewardOfWin(const TankModeLevelLogic& level) {
  // InitialLevelstatistics is read once, in Begin, so the answer stays the same after RecordWin
  // has saved the new stars.
  bool isDue = level.InitialLevelstatistics == 0 && level.CurrentLevelData->levelReward;
  return isDue ? level.CurrentLevelData->levelReward->Reward : LevelReward{};
}

LevelResult ResultOfWin(const TankModeLevelLogic& level) {
  int stars = TankModeStars::GetAmountStarsForWin();
  int starGold = LevelResult::GoldDue(stars, StatisticController::Instance().CoinsValueInLevel(), false);
  LevelReward reward = RewardOfWin(level);
  // The gold is the sum of both parts: 120 from GoldDue and a reward of 500 make 620. RecordWin
  // relies on this when it takes the reward off again.
  return {LevelType::TankMode, InitController::instance->GetLevelIndex(), stars, starGold + reward.Gold, reward.Jewel};
}
}  // namespace

void TankModeLevelLogic::OnEnemySpawned(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  // Lose reads this flag and clears it.
  if (enemy && enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) bossWasSpawned = true;
}

void TankModeLevelLogic::OnEnemyKilled(const Hashtable& args) {
  auto enemy = args.Get<Ref<EnemyWeaponController>>("enemyWeaponController");
  if (!enemy) return;
  // This comes before the check for an ended game, so a boss that dies after the end still has its
  // music stopped and is marked as killed.
  if (enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsBoss)) {
    SoundsManager::BackgroundMusicStack.StopBossEncounterMusic();
    WasBossKilled = true;
  }
  // After the end a kill brings no gold and no count. Only the offer for a ram that has touched
  // the tower can still be fulfilled.
  if (IsGameEnded) {
    if (auto ram = enemy->weapon->Get<Logic::Weapon::Ram::BatteringRamBase>(); ram && ram->HasTouchedTower())
      GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByGroundKamikaze);
    return;
  }
  AddMoneyForKillEnemy(*enemy);
  if (WasRammed(*enemy)) CountRamKill();
  // Additional units pay gold like the others, but are left out of the number of kills.
  if (!enemy->CheckAbilityPresence(WeaponSpecialAbilities::IsAdditionalUnit))
    StatisticController::Instance().enemiesKilledInLevel++;
  // The list has lost the enemy by the time the tutorial event goes out.
  std::erase(InfoGameplayController::instance->enemys, enemy);
  EventManager::TriggerEvent(GameEventType::ON_TUTORIAL_EVENT, {{"type", "EnemyKilled"}});
}

void TankModeLevelLogic::CountRamKill() { EventManager::TriggerEvent(GameEventType::ON_ENEMY_KILLED_BY_TANK_RAM); }

void TankModeLevelLogic::AddMoneyForKillEnemy(const EnemyWeaponController& enemy) {
  // An enemy that destroys itself earns the player nothing.
  if (enemy.IsSelfDestructs) return;
  // A cast to a reference throws when it fails, so each enemy weapon that gets here must implement
  // IEnemyWeapon.
  const auto& unit = dynamic_cast<const IEnemyWeapon&>(*enemy.weapon);
  int gold = WeaponDataLoader::Instance().GetGoldForDestroyUpgradeLevel(unit.CatapultName(), unit.CatapultUpgrade());
  // Ramming scales the usual price: 20 gold with a scaler of 1.5 become 30. The result is rounded
  // to whole gold.
  if (WasRammed(enemy))
    gold = RoundToInt(static_cast<float>(gold) * TankModeManager::MainModel()->extraRewards.enemyDeathByRamScaler);
  ReceiveReward(gold);
}

void TankModeLevelLogic::ConstructionDestroyed(const Hashtable&) {
  ReceiveReward(TankModeManager::MainModel()->extraRewards.constructionDestroyed);
}

void TankModeLevelLogic::TrapDestroyed(const Hashtable& args) { ReceiveReward(args.Get<int>("kill-reward")); }

void TankModeLevelLogic::ReceiveReward(int amount) {
  // Zero and negative amounts stop here, so callers may pass on a price without checking it.
  if (amount >= 1) LevelGold::PayForKill(amount);
}

void TankModeLevelLogic::UnlockBossAchievement(AchievementType type) {
  if (!IsGameEnded)
    Logic::Global::AchievementManager::Instance().AchievementProgress(type, AchievementRegion::OneRound, 1);
}

void TankModeLevelLogic::OnPlayerFinishLevel(const Hashtable&) {
  if (IsEndless()) return EndEndlessLevelStage();
  // From now on the death of the tank counts as a win, since OnPlayerKilled looks at this flag.
  finishLevelPending = true;
  ResultOfWin(*this).Owe();  // nothing that happens on the last few yards can lose the level
}

void TankModeLevelLogic::OnPlayerFinishLevelStop(const Hashtable&) {
  // An endless level has already dealt with its stage at the finish itself.
  if (!IsEndless()) EndLevel();
}

void TankModeLevelLogic::OnPlayerKilled(const Hashtable& args) {
  if (args.Get<SceneIndex>("sceneIndex") != SceneIndex::TankMode) return;
  // A tank lost after the finish still wins an ordinary level. Before it, or in the endless mode,
  // the game is lost without a stated reason.
  finishLevelPending && !IsEndless() ? EndLevel() : OnGameEnded(false, LostReason::Unknown);
}

void TankModeLevelLogic::OnExecuteGameEnd(const Hashtable& args) {
  // An event without "isWin" is dropped rather than taken for a defeat.
  if (args.Has("isWin")) OnGameEnded(args.Get<bool>("isWin"), args.Get<LostReason>("reason"));
}

void TankModeLevelLogic::OnGameEnded(bool isWin, LostReason reason) {
  IsGameEnded = true;
  // PlayerWeapon is null if the tank or its controller is missing, so this one check covers the
  // whole chain behind it.
  if (PlayerWeapon()) CurrentPlayerTank->WeaponController()->DisableWeapon();
  Timer->StopTimer();
  if (isWin)
    InvokeDelayed(this, 2, [this] {
      // For two seconds the camera keeps following the tank. EndLevel calls RecordWin right after
      // OnGameEnded returns, so levelRewardPaid is settled long before this runs.
      Camera::Main()->Get<CameraBrain>()->SetEnabled(false);
      ReceiveLevelRewards();
    });
  else
    Lose(reason);
  EventManager::EndGame(isWin);
}

void TankModeLevelLogic::Lose(LostReason reason) {
  // Reading the flag clears it, so one appearance of a boss counts for at most one defeat, even if
  // the player continues and loses again.
  if (std::exchange(bossWasSpawned, false)) {
    GoldOffersModule::OfferTermFulfilled(OfferTermsType::KillByBoss);
    EventManager::TriggerEvent(GameEventType::ON_PLAYER_KILLED_BY_BOSS);
  }
  // A known reason is shown at once, while the plain window of defeat waits three seconds.
  if (reason != LostReason::Unknown)
    EventManager::TriggerEvent(GameEventType::ON_SHOW_LOST_REASON_WINDOW, {{"reason", reason}});
  else
    InvokeDelayed(this, 3, [] { EventManager::TriggerEvent(GameEventType::ON_SHOW_LOST_WINDOW); });
  // LevelIndex counts from 0, so index 4 is reported as level 5. The last argument tells whether
  // the level had no earlier result.
  DodIrAreZezuzuvirIrarar::LevelCompleted(LevelIndex() + 1, false, 0, InitialLevelstatistics == 0);
}

void TankModeLevelLogic::EndLevel() {
  // The stop behind the finish and the death of the tank can both lead here. Without this check
  // the second would record the win and pay the reward again.
  if (IsGameEnded) return;
  OnGameEnded(true, LostReason::Unknown);
  RecordWin();
  InvokeDelayed(this, 0.7f, [this] {
    // The weapon is looked up again, because the tank may be gone after the delay.
    if (PlayerWeapon()) Cheer();
  });
  if (finalEffect) ThrowConfetti();
}

void TankModeLevelLogic::Cheer() {
  for (const Ref<WeaponPart>& part : PlayerWeapon()->weaponParts)
    if (Ref<Body> body = part ? part->GetRigidbody() : nullptr) {
      // The tank is slowed rather than halted: a part moving at 9 goes on at 3, without its spin.
      body->SetVelocity(body->Velocity() / 3);
      body->SetSpin(0);
    }
  if (auto* crew = dynamic_cast<ICharacterInWeapon*>(PlayerWeapon().Get()))
    for (const auto& stickman : crew->GetAllCharacters())
      if (stickman) stickman->VictoryAnim();
}

// The reward is due only while the level has no stars, so both are saved in one frame. The counters wait for its
// window.
void TankModeLevelLogic::RecordWin() {
  LevelResult result = ResultOfWin(*this);
  LevelReward reward = RewardOfWin(*this);
  DodIrAreZezuzuvirIrarar::LevelCompleted(LevelIndex() + 1, true, result.stars, InitialLevelstatistics == 0);
  levelRewardPaid = reward.Gold > 0 || reward.Jewel > 0;
  if (levelRewardPaid) {
    // The counters are held under this object's id before the currency is added.
    // OnRewardWindowClosed must release them with the same id.
    CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().Activate(Id()); });
    GameCurrencyManager::Instance().AddCurrency(Model::CurrencyType::Gold, reward.Gold);
    GameCurrencyManager::Instance().AddCurrency(Model::CurrencyType::Jewel, reward.Jewel);
  }
  // The reward was added above, so only the rest is recorded: of 620 gold with a reward of 500,
  // that is 120.
  LevelResult::Recorded(result.gold - reward.Gold);
  TankModeManager::LevelsModel()->LevelCompleted(LevelIndex(), result.stars);
}

void TankModeLevelLogic::ThrowConfetti() {
  Camera& camera = *Camera::Main();
  Vector2 middle = camera.transform.Position();
  Ref<SceneObject> confetti = Copy(finalEffect->Prefab(), middle, {});
  // Lifts the confetti until the top of its bounds meets the top of the view. Placed at 10 with
  // its top at 14 and the view ending at 20, it moves up by 6.
  if (Ref<CachedBounds> box = confetti->Get<CachedBounds>())
    confetti->transform.SetPosition(middle + Vector2(0, camera.View().Max().y - box->Bounds().Max().y));
  SoundsManager::PlaySound("Confeti");
}

void TankModeLevelLogic::ReceiveLevelRewards() {
  // Without a reward there is nothing to present, and no counter has been held back.
  if (!levelRewardPaid) return ShowWinWindow();
  WindowManager::CreateWindowImmediate(WindowHandler::BossRewards, [this](UIBossRewardPresenter& window) {
    window.Initialize(CurrentLevelData->levelReward->Reward);
    window.Closed.Add(this, &Self::OnRewardWindowClosed);
    // The window of the win follows. Until it is there, a tap at the purse would open the shop beneath it.
    window.Closing.Add(Ref(this), [](IWindow&) {
      WindowManager::RaycastBlocker().Activate(WindowManager::instance->Id(), "TankModeLevelLogic.ReceiveLevelRewards");
    });
  });
}

void TankModeLevelLogic::OnRewardWindowClosed(IWindow&) {
  CurrencyPanels::ForEach([this](ACurrencyPanel& panel) { panel.AutoRefreshDisabler().TryDeactivate(Id()); });
  ShowWinWindow();
}

void TankModeLevelLogic::ShowWinWindow() {
  // The extra frame takes the trigger out of the Closed handler of the reward window, which may be
  // the caller.
  InvokeSkipOneFrame(this, [] { EventManager::TriggerEvent(GameEventType::ON_SHOW_WIN_WINDOW); });
}

void TankModeLevelLogic::OnPlayerContinueLevel() {
  constexpr float dropHeight = 10;
  // The place is copied now, because the tank it is read from is destroyed further down.
  Vector2 wreck = PlayerWeapon()->ReferencePoint()->Position();
  // In a boss fight a respawn point at any distance will do. Otherwise it must lie within 40
  // units, or the tank returns where the wreck lies.
  float reach = ContinueGameBossFighting->IsBossFighting() ? INFINITY : 40;
  Vector2 point = SpawnedLevel()->GetNearestRespawnPoint(wreck.x, wreck.y, reach).value_or(wreck);
  // A wreck that has rolled over the finish has not finished, and behind it the road ends.
  if (Ref<FinishPlace_Flag> finish = SpawnedLevel()->GetBelow<FinishPlace_Flag>())
    point.x = std::min(point.x, finish->transform.Position().x);
  // The wreck takes its pieces along: the new tank would stand among them.
  for (const Ref<WeaponDebris>& pieces : CurrentPlayerTank->GetAllBelow<WeaponDebris>(Inactive::Include))
    pieces->ForceDeactivate();
  DestroyAtOnce(CurrentPlayerTank->object);
  // From here kills pay again and EndLevel can run once more.
  IsGameEnded = false;
  // The tank starts ten units above the ground and drops. SpawnPlayer may wait before it uses this
  // position, so it is kept in a field.
  respawnPosition = LandingPlace(point) + Vector2(0, dropHeight);
  StartRoutine(SpawnPlayer(true));
}
