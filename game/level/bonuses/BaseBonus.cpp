/*
 * Holds what the flying bonuses share: their spacing over a level, the loading of their templates,
 * hits by electricity, flight paths and the record of who is on screen. Enabling a bonus enters it
 * in the shared list and raises the level's isBirdOnScreen flag. Going unseen or being disabled
 * takes it out, and when the list empties the flag falls and a win that was waiting is announced.
 * A flight is a tween whose end destroys the object.
 */
#include "game/level/bonuses/BaseBonus.h"

#include "game/combat/debris/DebrisShards.h"
#include "game/combat/dot/Electriciable.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/progress/DataManager.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"

namespace Logic::Additional {

std::optional<BaseBonus::Plan> BaseBonus::GetQueueOfBonuses(const BonusSpawnSettings& birdSettings) {
  if (birdSettings.bonusInLevel.empty()) return std::nullopt;
  Plan plan;
  // Spaces the bonuses evenly and keeps them off both ends: three of them come at shares 0.25, 0.5
  // and 0.75.
  for (const BonusSettings& bonus : birdSettings.bonusInLevel)
    plan.emplace_back(static_cast<float>(plan.size() + 1) / static_cast<float>(birdSettings.bonusInLevel.size() + 1),
                      bonus);
  return plan;
}

std::vector<Ref<SceneObject>> BaseBonus::LoadTemplates(const std::string& folder) {
  std::vector<Ref<SceneObject>> plans;
  for (BonusType type : {BonusType::Eagle, BonusType::Crow, BonusType::AirShip, BonusType::Owl}) {
    Ref<SceneObject> plan = plans.emplace_back(Content::LoadTemplate(folder + "/" + ToText(type)));
    // A template that fails to load keeps its null place in the list, so the positions still match
    // the kinds.
    if (!plan) continue;
    DebrisShards::Prepare(*plan);
    if (Ref<BaseBonus> bonus = plan->Get<BaseBonus>()) bonus->Prepare();
  }
  return plans;
}

IElectriciable& BaseBonus::Implementation() {
  // Built on first use and then kept, so later callers get the same object and its running state.
  if (electriciable) return *electriciable;
  // The first tick counts as one hit, and the effect is then stopped so that one charge does not
  // go on hitting. The null projectile passes IsPlayersHit as a hit by the player.
  auto hitOnce = [this](IDotCompatible::TickArgs) {
    OnProjectileHit(nullptr);
    electriciable->Stop();
  };
  electriciable = std::make_shared<Electriciable>(
      object, hitOnce, [] { return GameSide::AI; }, DotMultipleActivationType::MaxDuration);
  electriciable->Effect = EffectManager::EffectsType::None;
  return *electriciable;
}

void BaseBonus::OnEnabled() {
  onScreen.push_back(this);
  if (InfoGameplayController::instance) InfoGameplayController::instance->isBirdOnScreen = true;
}

void BaseBonus::OnDisabled() {
  flight.Kill();
  if (electriciable) electriciable->Stop();
  LeaveScreen();
}

void BaseBonus::LeaveScreen() {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  // The erase comes first so that the entry goes even without a level. A bonus that went unseen
  // and is disabled later finds no entry the second time and returns, so it does not announce the
  // win twice.
  if (std::erase(onScreen, Ref<BaseBonus>(this)) == 0 || !onScreen.empty() || !level) return;
  level->isBirdOnScreen = false;
  if (level->isLevelWin) EventManager::winLevel();
}

float BaseBonus::DirectionFrom(int spawnedSide) {
  // Right-hand control swaps the sides: side 0 gives 1 with left-hand control and -1 without it,
  // and side 1 the reverse.
  return (spawnedSide == 1) == Global::DataManager::instance->IsLeftHandControl() ? -1 : 1;
}

float BaseBonus::EdgeTowards(float direction) {
  InfoGameplayController& level = *InfoGameplayController::instance;
  return direction > 0 ? level.HorizontalExtendRight() : level.HorizontalExtendLeft();
}

bool BaseBonus::IsPlayersHit(Ref<Projectile::BaseProjectile> projectile) {
  return !projectile || projectile->Side() == GameSide::Player1;
}

Vector3 BaseBonus::PointAhead(float direction, std::pair<int, int> along, std::pair<int, int> above) const {
  float x = direction * static_cast<float>(Random::Shared().Range(along.first, along.second));
  return transform.Position() + Vector3{x, static_cast<float>(Random::Shared().Range(above.first, above.second)), 0};
}

void BaseBonus::Mirror() { transform.SetLocalScale(transform.LocalScale() * Vector3{-1, 1, 1}); }

void BaseBonus::FlyAlong(PathShape shape, std::vector<Vector3> points, float seconds) {
  flight = MoveAlong(transform, shape, std::move(points), seconds).Ease(Ease::Linear).OnEnd([this] {
    Destroy(Ref<SceneObject>(object));
  });
}

void BaseBonus::CrossMovingView(int side, float speed) {
  float direction = side == 0 ? 1 : -1, top = InfoGameplayController::instance->VerticalExtendTop();
  // The path is cut into fifths of the view's width. In a view from 0 to 50, a flight from 0 to
  // the right gets points at 10, 20, 30 and 40 and ends at 55. The point at k = 0 is dropped,
  // being the place where it already is.
  float edge = EdgeTowards(direction), step = std::nearbyint((EdgeTowards(1) - EdgeTowards(-1)) / 5);
  Vector3 from = transform.Position();
  std::vector<Vector3> points;
  for (float k = 0; k < 5; k++) {
    Vector3 point{from.x + direction * k * step, Random::Shared().Range(top - 10, top - 3), 0};
    if (k * step >= 1 && (point.x - (edge + 2)) * direction < 0) points.push_back(point);
  }
  points.push_back({edge + 5 * direction, top - 3, 0});

  float length = 0;
  // The exchange moves the start on to each point in turn, so the legs add up and the time fits
  // the wanted speed.
  for (const Vector3& point : points) length += Distance(std::exchange(from, point), point);
  FlyAlong(PathShape::Smooth, std::move(points), length / speed);
  flight.OnEnd([this, side, speed, direction] {
    // The edge is read again on arrival. A ship that stopped at 55 for an edge at 50 is still
    // inside if the edge has moved to 70, and then plans from where it is.
    if ((transform.Position().x - EdgeTowards(direction)) * direction > 0) return Destroy(Ref<SceneObject>(object));
    CrossMovingView(side, speed);
  });
}

}  // namespace Logic::Additional
