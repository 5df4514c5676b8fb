/*
 * Carries a bonus bird from its launch to its reward. Initialize settles the path, the facing and
 * the duration before the flight starts, and adjusts the reward. A bird takes hits just between
 * Initialize and CustomDestroy, and a single hit by the player or by electricity pays out and
 * destroys it. An owl also sends a card flying to a panel, in a routine that must outlive the
 * bird. While enabled, the bird listens for the boss effect events.
 */
#include "game/level/bonuses/BonusBird.h"

#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/GameTaskType.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/paths/PhysicsPath.h"
#include "game/level/statistics/LevelGold.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/meta/progression/secret/UISecretLevelCardPanel.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/storage/Saved.h"

namespace Logic::Additional {

static void PlayRewardSound(std::string name) {
  // Runs on the real clock, so a slowed or paused game does not delay the sound. The name is
  // captured by value because the call returns long before it plays.
  CallAfter(0.35f, Clock::Real, [name] { SoundsManager::PlaySound(name); });
}

static Routine FlyCardTo(Ref<UISecretLevelCardPanel> panel, Vector2 fromPosition) {
  if (Ref<Canvas> canvas = panel->GetAbove<Canvas>()) canvas->camera = Camera::Main();
  // One length serves the effect's life, the move, the scaling and the wait: a durationMove of 0.5
  // gives 2 seconds.
  float seconds = 4 * panel->durationMove;
  Ref<SceneObject> card =
      EffectManager::GetEffect(EffectManager::EffectsType::SecretLevelCard, fromPosition, seconds, false);
  Ref<SpriteRenderer> picture = card->Get<SpriteRenderer>();
  if (picture) picture->flipX = !Global::DataManager::instance->IsLeftHandControl();
  // The panel has just been created, so its card's place is read a frame later.
  co_await NextFrame();

  Rect target = panel->TargetCardRect();
  Vector3 scale{2.6f, 2.6f, 2.6f};
  if (picture && picture->sprite) {
    // The shown size already contains the card's present scale, so the wanted size is multiplied
    // by it too and it cancels out. For a target 3 wide, a scale of 2 and a shown width of 4, the
    // new scale is 6 / 4 = 1.5.
    Vector2 wanted = target.Size() * Vector2(card->transform.LocalScale()), shown = picture->Bounds().Size();
    scale = {wanted.x / shown.x, wanted.y / shown.y, 0};
  }
  Helper::FlyObject(*card, fromPosition, target.Center(), seconds);
  ScaleTo(card->transform, scale, seconds);
  // The wait is as long as the flight, so listeners hear of the arrival when the card lands.
  co_await Seconds(seconds);
  EventManager::TriggerEvent(GameEventType::ON_SECRETLEVEL_CARD_ARRIVED_TO_DESTINATION);
}

static void FlySecretCard(Vector2 fromPosition) {
  using namespace UIWindowManager;
  PlayRewardSound("BonusOwlReward");
  WindowManager::CreateWindowImmediate(WindowHandler::SecretLevelCardCounterPanel,
                                       [fromPosition](UISecretLevelCardPanel& panel) {
                                         // Started on the scene's holder and not on the bird,
                                         // which is destroyed right after its reward.
                                         CoroutineHolder::OneScene()->StartRoutine(FlyCardTo(panel, fromPosition));
                                       });
}

static int OwlFlights() { return Saved::GetInt(ToText(SaveKey::OWL_FLY_COUNTER)); }

void BonusBird::Initialize(int spawnedSide) {
  // Comes first because a path decides whether the bird is mirrored, and because it sets a
  // duration that the owl's below may replace.
  TakePath();
  if (spawnedSide == 1 && !actualMovingPath) Mirror();
  Cry();
  // The limit itself is included: from a count of 0 and a limit of 3, four flights get the fixed
  // duration. After that the counter stops rising.
  if (type == BonusType::Owl && OwlFlights() <= GameConsts::numberOwlForDecrementDuration) {
    durationFly = GameConsts::durationOwlFly;
    IncrementOwlFly();
  }
  isActive = true;
  Flying(spawnedSide);
  // Adjusted in place, so Initialize is meant to run once per bird. The gold, the achievement and
  // the text in secret levels then agree on the amount.
  rewardValue = AnubisArmourModule::GoldForPlayer(rewardValue);
}

void BonusBird::TakePath() {
  if (movingPathes.empty()) return;
  // The bird flies along its own copy of a random path, which OnDisabled destroys.
  actualMovingPath =
      Copy(movingPathes[Random::Shared().Range(0, static_cast<int>(movingPathes.size()))])->Get<PhysicsPath>();
  // Moved to the origin before the points are recalculated, so they are worked out from the final
  // place.
  actualMovingPath->transform.SetPosition({});
  actualMovingPath->RecalculatePositions();
  durationFly = actualMovingPath->Duration;
}

std::string BonusBird::FlightSound() const {
  return type == BonusType::Eagle ? "BonusEagleFlight" : type == BonusType::Crow ? "BonusCrowFlight" : "BonusOwlFlying";
}

void BonusBird::Cry() { SoundsManager::PlaySound(FlightSound(), {.volume = type == BonusType::Eagle ? 0.5f : 1}); }

void BonusBird::IncrementOwlFly() {
  // The tutorial keeps its own count if it is there, but OwlFlights reads just the saved one.
  if (TutorialManager::instance) TutorialManager::instance->saveContainer.owlFlyCounter++;
  Saved::SetInt(ToText(SaveKey::OWL_FLY_COUNTER), OwlFlights() + 1);
}

void BonusBird::Flying(int spawnedSide) {
  // A path fixes the route by itself, so neither the side nor the control setting matters.
  if (actualMovingPath) return FlyOnPath();
  // Together with the flip in Initialize this leaves the bird mirrored exactly when its direction
  // is -1, as two flips cancel out.
  if (!Global::DataManager::instance->IsLeftHandControl()) Mirror();
  float direction = DirectionFrom(spawnedSide);
  // Distances grow from point to point, so the bird does not turn back between the first four. The
  // last point lies 20 past the edge and takes just a height from PointAhead.
  FlyAlong(PathShape::Smooth,
           {PointAhead(direction, {10, 15}, {3, 5}),
            PointAhead(direction, direction > 0 ? std::pair{16, 25} : std::pair{26, 35}, {5, 10}),
            PointAhead(direction, {37, 45}, {3, 10}),
            PointAhead(direction, {50, 60}, {3, 10}),
            {EdgeTowards(direction) + 20 * direction, PointAhead(direction, {}, {3, 10}).y, 0}},
           durationFly);
}

void BonusBird::FlyOnPath() {
  transform.SetPosition(actualMovingPath->startPoint->Position());
  std::vector<Vector3> points;
  for (const auto& point : actualMovingPath->Points) points.push_back(point->transform.Position());
  FlyAlong(PathShape::Bezier, std::move(points), durationFly);
}

void BonusBird::OnProjectileHit(Ref<Projectile::BaseProjectile> projectile) {
  if (!isActive || !IsPlayersHit(projectile)) return;
  SoundsManager::PlaySound("BonusBirdHit");
  RecieveReward();
  EffectManager::PlayEffect(EffectManager::EffectsType::BonusBirdKilled, transform.Position(), 3);
  CustomDestroy();
}

void BonusBird::RecieveReward() {
  auto& achievements = Global::AchievementManager::Instance();
  achievements.AchievementProgress(AchievementType::BirdKill, AchievementRegion::OneRound, 1);
  // An owl counts as a bird shot down, but its value is left out of the reward achievement.
  if (type != BonusType::Owl)
    achievements.AchievementProgress(AchievementType::BirdKillReward, AchievementRegion::OneRound, rewardValue);

  // What is paid depends on the reward, while the sounds and the owl's card below depend on the
  // kind of bird.
  if (reward == RewardType::Card) SecretLevelManager::Instance().IncrementValueCard();
  if (reward == RewardType::Gold) LevelGold::PayForKill(rewardValue);

  if (type == BonusType::Eagle) PlayRewardSound("BonusEagleReward");
  if (type == BonusType::Crow && reward != RewardType::DropBomb) PlayRewardSound("BonusCrowReward");
  if (type == BonusType::Owl) {
    SecretLevelManager::Instance().LevelCardIncrement(InitController::instance->GetLevelIndex());
    FlySecretCard(transform.Position());
  }
  EventManager::TriggerEvent(GameEventType::ON_TASK_PROGRESS, {{"task", GameTaskType::BonusBirdKill}, {"value", 1}});
}

void BonusBird::CustomDestroy() {
  isActive = false;
  // Asks FlightSound for the same name that Cry played, so type must not change during the flight.
  SoundsManager::StopSound(FlightSound());
  if (InitController::instance->levelType == LevelType::Secret) {
    EffectManager::PlayPopUpTextEffect(transform.Position(), 0.05f, std::to_string(rewardValue), 3);
    EffectManager::PlayEffect(EffectManager::EffectsType::GoldFall, transform.Position(), 3);
  }
  Destroy(Ref<SceneObject>(object));
}

void BonusBird::StopFlyBird() {
  // The flight is frozen and not killed, so SetPace can set it going again. The animator stays off
  // until something enables it.
  flight.TimeScale(0);
  if (Ref<Animator> animator = Get<Animator>()) animator->SetEnabled(false);
}

void BonusBird::SetPace(float flightScale, float wingScale) {
  // Flight and wings have separate scales, so the bird can slow down without its wings slowing
  // equally.
  flight.TimeScale(flightScale);
  if (Ref<Animator> animator = Get<Animator>()) animator->speed = wingScale;
}

void BonusBird::OnEnabled() {
  BaseBonus::OnEnabled();
  EventManager::bossShowEffect.Add(this, &BonusBird::OnBossShown);
  EventManager::bossHideffect.Add(this, &BonusBird::OnBossHidden);
}

void BonusBird::OnDisabled() {
  BaseBonus::OnDisabled();
  // The copied path is an object of its own and would stay in the scene without the bird.
  if (actualMovingPath) Destroy(Ref<SceneObject>(actualMovingPath->object));
  EventManager::bossShowEffect.Remove(this, &BonusBird::OnBossShown);
  EventManager::bossHideffect.Remove(this, &BonusBird::OnBossHidden);
  Disabled();
}

}  // namespace Logic::Additional
