// How units come in along the ground, and share its three lanes.
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelView.h"
#include "runtime/math/Random.h"

namespace Logic::Global {
namespace {

constexpr float teleportsBehindLane = 0.175f;
constexpr float driversApart = 16;

Vector2 OnRoad(float share) { return LevelView::ToGround({share, 0.05f}); }

// Just beyond the edge, or behind who has only just set out there: the two would drive in half inside one another.
float EntryBehind(const std::vector<Ref<EnemyWeaponController>>& others) {
  // Takes the furthest of all candidates. If 1.2 of the view lies at x = 100, a hull at 95 pushes
  // the entry to 111, while one at 80 leaves it at 100.
  float x = OnRoad(1.2f).x;
  for (const Ref<EnemyWeaponController>& other : others)
    if (Ref<WeaponPart> hull = other->partForCheckWeaponCanGetDamage; hull && other->CheckGroundWeapon())
      x = std::max(x, hull->transform.Position().x + driversApart);
  return LevelView::ToShare({x, 0}).x;
}

}  // namespace

void LevelLogic::SpawnOneGroundEnemy(int typeIndex) {
  Ref<EnemyWeaponController> unit = TakeUnit(typeIndex);
  if (!unit) return;
  // Until SendAlongGround enlists it, the unit counts for nothing, so a failed search costs the
  // wave only the retry delay.
  if (auto route = FindGroundRoute(unit, typeIndex)) SendAlongGround(typeIndex, *unit, *route);
}

std::optional<LevelLogic::GroundRoute> LevelLogic::FindGroundRoute(Ref<EnemyWeaponController> unit, int typeIndex) {
  if (unit->CheckIfRam()) return GroundRoute{1.1f, 0};  // it takes no lane: it is bound for the tower
  bool haveTeleport = unit->CheckAbilityPresence(WeaponSpecialAbilities::Teleport);
  float lane = MultipleGroundHandling(haveTeleport, unit, typeIndex);
  if (lane != noLane)
    return GroundRoute{haveTeleport ? lane + teleportsBehindLane : EntryBehind(enemysOnScreen()), lane};
  nextSpawnDelay = retryDelay;
  return {};
}

// The route must be known before this: EntryBehind measures all on screen, and EnlistUnit puts
// this unit among them.
void LevelLogic::SendAlongGround(int typeIndex, EnemyWeaponController& unit, GroundRoute route) {
  EnlistUnit(typeIndex, unit);
  unit.SpawnWeapon(OnRoad(route.from));
  unit.StartGroundMoving(OnRoad(route.to).x);
  nextSpawnGround = false;
}

float LevelLogic::MultipleGroundHandling(bool haveTeleport, Ref<EnemyWeaponController> weapon, int typeIndex) {
  int lane = ChooseLane(haveTeleport);
  if (lane < 0) return noLane;
  float share = groundVehiclesSpawnPoints[lane];
  float tested = share + (DataManager::instance->IsLeftHandControl() ? 0.075f : teleportsBehindLane);
  // Asked before the lane is written down, so a refusal leaves the holders as they were. Only a
  // teleporting unit needs it, as it appears on the road in view.
  if (haveTeleport && !CheckSpawnPlace(typeIndex, weapon, OnRoad(tested), {}, false, false)) return noLane;
  spawnedGroundCatapults[lane] = weapon;
  return share;
}

// -1 when there is none.
int LevelLogic::ChooseLane(bool haveTeleport) {
  bool isFreeChoice = (groundCatapultsInWave == 1 && allowedEnemyCountOnScrren == 1) ||
                      IsActiveScene(SceneIndex::SingleScene) || IsActiveScene(SceneIndex::ChristmasLevelScene);
  if (!isFreeChoice && !haveTeleport) return MakeRoomInFarLane();
  int lane = Random::Shared().Range(0, 3);
  // At most 100 draws; after that the last lane stands even if taken, and its holder is replaced.
  for (int draws = 1; !isFreeChoice && draws < 100 && spawnedGroundCatapults[lane]; draws++)
    lane = Random::Shared().Range(0, 3);
  return lane;
}

// Nobody overtakes: those who are there move up towards the player.
int LevelLogic::MakeRoomInFarLane() {
  // The first gap is sought, so every lane before it has a holder and the loop may use each
  // without a check. {A, B, none} becomes {none, A, B}, while {A, none, C} becomes {none, A, C}
  // and C stays put.
  auto free = std::ranges::find_if(spawnedGroundCatapults, [](const auto& holder) { return !holder; });
  if (free == spawnedGroundCatapults.end()) return -1;
  for (auto lane = free - spawnedGroundCatapults.begin(); lane > 0; lane--) {
    spawnedGroundCatapults[lane] = std::exchange(spawnedGroundCatapults[lane - 1], nullptr);
    spawnedGroundCatapults[lane]->StartGroundMoving(OnRoad(groundVehiclesSpawnPoints[lane]).x);
  }
  return 0;
}

void LevelLogic::FreeLanes(Ref<EnemyWeaponController> unit) {
  for (Ref<EnemyWeaponController>& holder : spawnedGroundCatapults)
    if (holder == unit) holder = nullptr;
}

}  // namespace Logic::Global
