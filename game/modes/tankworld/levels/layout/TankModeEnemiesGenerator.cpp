/*
 * Picks a level's enemies by chance, shares them out among the landscape chunks and puts a spawn
 * point in the scene for each one that finds room. The list is drawn from the typization and dealt
 * to the chunks, then random spots are tested against the colliders in the scene, and units that
 * stand are moved away from traps and buildings. The chunks hold the settings, so the preview can
 * be made again without drawing other enemies. Ground and chunk triggers must be in place first,
 * because the positions are measured from them.
 */
#include "game/modes/tankworld/levels/layout/TankModeEnemiesGenerator.h"

#include "game/combat/controller/EnemyWeaponController.h"
#include "game/core/Tags.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/util/Logger.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/weapon/WeaponData.h"
#include "game/modes/tank/traps/TankModeGroundTrap.h"
#include "game/modes/tankworld/levels/DestroyAtOnce.h"
#include "game/modes/tankworld/levels/EnemySpawnPoint.h"
#include "game/modes/tankworld/levels/GroundBelow.h"
#include "game/modes/tankworld/levels/layout/LandscapeChunk.h"
#include "game/modes/tankworld/levels/layout/TankModeEnemyTypization.h"
#include "game/modes/tankworld/models/leveldata/TankModeLevelData.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/text/Format.h"

namespace {
// Those that appear later weigh more.
const EnemySettings& DrawCandidate(const std::vector<EnemySettings>& candidates) {
  // The weights are whole percents of the summed levels: units that appear on levels 10 and 30
  // weigh 25 and 75, so the later one tends to come three times as often.
  float sum = 0;
  for (const EnemySettings& enemy : candidates) sum += static_cast<float>(enemy.AppearOnLevel);
  std::vector<int> weights;
  for (const EnemySettings& enemy : candidates)
    weights.push_back(RoundToInt(static_cast<float>(enemy.AppearOnLevel) / sum * 100));
  return candidates.at(Helper::GetRandomWeightedIndex(weights));
}

Vector2 SpotOnGround(float x) {
  Vector2 sky(x, 200);
  std::optional<Vector2> ground = GroundBelow(sky, 1100);
  return ground ? *ground + Vector2(0, 1) : sky;
}

bool IsBuiltOver(const CapsuleCollider& unit, Vector2 spot) {
  return std::ranges::any_of(Physics::OverlapCapsule(spot + unit.Offset(), unit.Size(), unit.Lying(), 0, {.most = 100}),
                             [](const Ref<Collider>& other) {
                               // A trap's tag is looked up on the body, which may belong to
                               // another object than the collider that was hit; a collider may
                               // also have no body.
                               Ref<Body> body = other->GetBody();
                               return other->object.HasTag(Tags::TankModeObstaclePart) ||
                                      (body && body->object.HasTag(Tags::TankTrap));
                             });
}

// The tank waits there for the gate to fall, and would stand in the island.
bool HangsAtGate(float island) {
  // A gate at x = 100 rules out islands between 58 and 110: 42 before it, for the tank and half an
  // island, and 10 behind it.
  constexpr float halfAnIsland = 10, tank = 32;
  return std::ranges::any_of(FindAll<TankModeGroundTrap>(), [&](const Ref<TankModeGroundTrap>& trap) {
    float ahead = trap->transform.Position().x - island;
    return trap->Name() == "Gate" && ahead > -halfAnIsland && ahead < tank + halfAnIsland;
  });
}

// Stands in for a unit that is not there yet, so that the next ones keep their distance.
Ref<SceneObject> ReserveRoom(const EnemySettings& enemy, Vector3 place) {
  // The capsule is twice the unit's size and carries a tag that CheckSpawnPlace refuses. A unit
  // without a collider gives null, which the caller filters out.
  Ref<EnemyWeaponController> unit = ControllerTemplateOf(*enemy.Data);
  Ref<CapsuleCollider> shape = unit ? unit->Get<CapsuleCollider>() : nullptr;
  if (!shape) return nullptr;
  constexpr float elbowRoom = 2;
  SceneObject& room = SceneObject::Create("Room");
  room.SetTag("CheckingCapsule");
  room.transform.SetPosition(place + Vector3(shape->Offset()));
  CapsuleCollider& capsule = room.Add<CapsuleCollider>();
  capsule.SetSize(shape->Size() * elbowRoom);
  capsule.SetLying(shape->Lying());
  return room;
}
}  // namespace

// A container from an earlier run is reused, so its spawn points can be cleared. Without a parent
// there is no container, and nothing can be generated.
TankModeEnemiesGenerator::TankModeEnemiesGenerator(Ref<TankModeLevelData> data, Ref<SceneObject> parent)
    : data(data), parent(parent) {
  if (!parent) return;
  enemiesContainer = FindDeepChildB(parent->transform, "Enemies");
  if (!enemiesContainer) enemiesContainer = SceneObject::Create("Enemies", parent->transform).transform;
}

void TankModeEnemiesGenerator::Generate(int levelId) {
  std::vector<EnemySettings> queue = GetEnemyList(levelId);
  if (std::ssize(queue) < data->amountEnemies)
    Dev::Logger::LogError(
        Format("Only {0} of {1} enemies were found for {2}", std::ssize(queue), data->amountEnemies, data->Name()));
  DealToChunks(std::move(queue));
  SpawnEnemiesPreview();
}

std::vector<EnemySettings> TankModeEnemiesGenerator::GetEnemyList(int levelId) const {
  std::map<EndlessModeEnemyType, std::vector<EnemySettings>> candidates;
  std::vector<ChanceSettings> chances;
  for (const auto& [type, probability] : data->complexity->enemyTypesProbabilities) {
    if (probability <= 0) continue;
    // Only types that have candidates get a chance, and the chances are normalised over those
    // alone, so no roll can lead to an empty list.
    candidates[type] = data->enemiesTypization->RequestEnemies(type, levelId, *data);
    if (!candidates[type].empty()) chances.push_back({type, static_cast<float>(probability)});
  }
  if (chances.empty()) return {};
  NormalizeChances(chances);

  // Bounds the loop, since a roll that no chance covers adds no enemy.
  constexpr int mostDraws = 1001;
  std::vector<EnemySettings> enemies;
  for (int draws = 0; draws < mostDraws && std::ssize(enemies) < data->amountEnemies; draws++) {
    auto roll = static_cast<float>(Random::Shared().Range(0, 100));
    auto kind = std::ranges::find_if(chances, [roll](const ChanceSettings& each) { return each.CheckChance(roll); });
    if (kind != chances.end()) enemies.push_back(DrawCandidate(candidates[kind->relatedType]));
  }
  return enemies;
}

// Each chunk gets its share; what is left goes round, one to a chunk.
void TankModeEnemiesGenerator::DealToChunks(std::vector<EnemySettings> queue) {
  // With 3 chunks, 2 enemies per region and 8 in the queue, each chunk gets 2 and the last 2 go to
  // different chunks. A short queue runs out before the later chunks are served.
  std::vector<LandscapeChunk*> chunks = data->landscape.OrdinaryChunks(), turns;
  for (LandscapeChunk* chunk : chunks)
    for (int i = 0; i < data->complexity->amountEnemiesPerRegion && !queue.empty(); i++)
      chunk->AddEnemy(PopFirst(queue));
  if (chunks.empty() && !queue.empty())
    return Dev::Logger::LogError(Format("{0} has no chunk for {1} enemies", data->Name(), std::ssize(queue)));
  for (const EnemySettings& enemy : queue) {
    // A new round starts only after each chunk has had its turn, so the extras of two chunks
    // differ by one at most.
    if (turns.empty()) Shuffle(turns = chunks);
    PopFirst(turns)->AddEnemy(enemy);
  }
}

void TankModeEnemiesGenerator::AddBossToChunk(const EnemySettings& enemy) {
  LandscapeBossChunk* arena = data->landscape.BossChunk();
  if (!arena) return Dev::Logger::LogError("Chunk for boss not found");
  arena->AddEnemy(enemy);
}

void TankModeEnemiesGenerator::SpawnEnemiesPreview() {
  ClearEnemiesContainer();
  std::vector<LandscapeChunk*> chunks = data->landscape.OrdinaryChunks();
  // The rooms stay until the last chunk is done, as units near a border can meet those of the next
  // chunk. They are removed afterwards so that their colliders do not remain in the level.
  std::vector<Ref<SceneObject>> rooms;
  for (size_t i = 0; i < chunks.size(); i++)
    for (const EnemySettings& enemy : chunks[i]->Data.EnemiesSettings)
      if (auto place = GetEnemySpawnPosition(enemy, *chunks[i], i + 1 < chunks.size() ? chunks[i + 1] : nullptr)) {
        MakeSpawnPoint(enemy, *place);
        rooms.push_back(ReserveRoom(enemy, *place));
      }
  for (const Ref<SceneObject>& room : NotNull(rooms)) DestroyAtOnce(*room);
}

void TankModeEnemiesGenerator::ClearEnemiesContainer() { DestroyChildrenAtOnce(*enemiesContainer); }

void TankModeEnemiesGenerator::MakeSpawnPoint(const EnemySettings& enemy, Vector3 place) {
  Ref<SceneObject> made = Copy(Content::LoadTemplate("Enemies/EnemySpawnPointTemplate"), place, {}, enemiesContainer);
  made->SetName("Enemy " + std::to_string(enemiesContainer->ChildCount()));
  Ref<EnemySpawnPoint> point = made->Get<EnemySpawnPoint>();
  point->Enemy = enemy.Data;
  point->Upgrade = enemy.Upgrade;
  point->OnValidate();
  // Only units with a static weapon roll for a bomb trap; the others keep what the template has.
  if (Ref<EnemyWeaponController> unit = ControllerTemplateOf(*enemy.Data); unit && unit->IsWeaponStatic)
    point->HasBombTrap = Random::Shared().Range(0, 100) < data->trapBombOnIslandEnemiesChance;
}

std::optional<Vector3> TankModeEnemiesGenerator::GetEnemySpawnPosition(const EnemySettings& enemy,
                                                                       const LandscapeChunk& chunk,
                                                                       const LandscapeChunk* nextChunk) const {
  // The area runs from this trigger to that of the next chunk. For the last chunk, or the one
  // before the arena, a chunk's length is used instead: with 10 blocks of 20 units, a trigger at
  // 300 gives 300 to 500.
  float areaMin = chunk.TriggerTolaunchEnemiesSpawn->transform.Position().x;
  int chunkLength = parent->GetBelow<QuickTerrain2D::QuickTerrain>()->block_size * TankModeLandscape::c_ChunkBlockSize;
  float areaMax = nextChunk && !dynamic_cast<const LandscapeBossChunk*>(nextChunk)
                      ? nextChunk->TriggerTolaunchEnemiesSpawn->transform.Position().x
                      : areaMin + static_cast<float>(chunkLength);
  return GetSpawnPosition(*parent, enemy, areaMin, areaMax);
}

// The area grows only to the right: left of its trigger a unit might never be woken.
std::optional<Vector3> TankModeEnemiesGenerator::GetSpawnPosition(const SceneObject& level,
                                                                  const EnemySettings& settings, float areaMin,
                                                                  float areaMax) {
  constexpr int triesPerArea = 50;
  // Without a controller the unit is treated as one that does not drive, and CheckSpawnPlace
  // accepts its first spot.
  Ref<EnemyWeaponController> controller = ControllerTemplateOf(*settings.Data);
  bool drives = controller && controller->CheckGroundWeapon();
  for (float more : {0.0f, 20.0f, 60.0f})
    for (int i = 0; i < triesPerArea; i++) {
      Vector2 spot = drives ? SpotOnGround(Random::Shared().Range(areaMin, areaMax + more))
                            : GetPositionInsideVisibleArea(level, areaMin, areaMax + more);
      if (!CheckSpawnPlace(level, controller, spot.x, spot.y)) continue;
      // Driving and static units may still be moved aside, while flying ones keep the spot drawn.
      // BesideBuildings needs a controller, and this is true only when there is one.
      bool stands = drives || (controller && controller->IsWeaponStatic);
      return Vector3(stands ? BesideBuildings(level, controller, spot, areaMin) : spot);
    }
  Dev::Logger::LogError("No free place for " + settings.Data->Name() + " in " + level.Name());
  return std::nullopt;
}

// Who is woken within a trap or a building does not live long. Even steps in place of a new draw leave the rest of a
// stored level as it was; an island that finds no place at its own height rises over the carts.
Vector2 TankModeEnemiesGenerator::BesideBuildings(const SceneObject& level, Ref<EnemyWeaponController> controller,
                                                  Vector2 spot, float leftmost) {
  constexpr float step = 4, farthest = 60;
  Ref<CapsuleCollider> shape = controller->Get<CapsuleCollider>();
  bool drives = controller->CheckGroundWeapon();
  auto isTaken = [&](Vector2 place) {
    return IsBuiltOver(*shape, place) || (!drives && HangsAtGate(place.x));
  };
  if (!shape || !isTaken(spot)) return spot;
  // Heights are kept relative to the ground at each new x. The second pass lifts an island by 11 +
  // 12 - 1 = 22 over SpotOnGround, which already lies one above the ground, so it ends at 23, the
  // top of the band that GetPositionInsideVisibleArea draws from.
  float own = drives ? 0 : spot.y - SpotOnGround(spot.x).y;
  float highest = drives ? 0 : c_YOffsetFromGroundToIsland + c_YSpaceFromGroundToMaxSpawnPoint - 1;
  // Goes outwards on both sides, right before left: from 100 it tries 104, 96, 108, 92 and so on
  // up to 60 away. All distances are tried at one height before the next height.
  for (float height : {own, highest})
    for (float shift = step; shift <= farthest; shift += step)
      for (float x : {spot.x + shift, spot.x - shift}) {
        if (x < leftmost) continue;
        Vector2 place = SpotOnGround(x) + Vector2(0, height);
        if (!isTaken(place) && CheckSpawnPlace(level, controller, place.x, place.y)) return place;
      }
  return spot;
}

// The ray may start below the ground and miss it; a unit left there could never be reached.
Vector2 TankModeEnemiesGenerator::GetPositionInsideVisibleArea(const SceneObject&, float areaMin, float areaMax) {
  // Used only when no ground is found, yet drawn first each time; moving it would shift the shared
  // random numbers that follow.
  auto height = static_cast<float>(Random::Shared().Range(0, 800));
  float x = Random::Shared().Range(areaMin, areaMax);
  std::optional<Vector2> ground = GroundBelow({x, 800}, 1799);
  if (!ground) return {x, height};
  // Ground at y = 5 gives heights from 16 to 28.
  float lowest = ground->y + c_YOffsetFromGroundToIsland;
  return {x, Random::Shared().Range(lowest, lowest + c_YSpaceFromGroundToMaxSpawnPoint)};
}

bool TankModeEnemiesGenerator::CheckSpawnPlace(const SceneObject&, Ref<EnemyWeaponController> controller, float x,
                                               float y) {
  Ref<CapsuleCollider> capsule = controller ? controller->Get<CapsuleCollider>() : nullptr;
  // A unit that cannot be measured is reported and let through, so the search ends at its first
  // spot instead of using up its tries.
  if (!capsule) {
    GameMessages::Report(controller
                             ? "There is no spawn collider" + controller->Name()
                             : Format("[Check Spawn] Enemy Weapon Controller is null. Spawn Pos: ({0}, {1})", x, y));
    return true;
  }
  auto isInTheWay = [&](const Ref<Collider>& other) {
    for (const char* tag : {"CheckingCapsule", "GroundDefence", "ObstaclePart", "PlayerPetPart"})
      if (other->object.HasTag(tag)) return true;
    // Ground is in the way only of units that do not drive; a driving one is set down right above
    // it and may touch it.
    return other->object.HasTag("Ground") && !controller->CheckGroundWeapon();
  };
  return std::ranges::none_of(
      Physics::OverlapCapsule(Vector2(x, y) + capsule->Offset(), capsule->Size(), capsule->Lying(), 0, {.most = 100}),
      isInTheWay);
}
