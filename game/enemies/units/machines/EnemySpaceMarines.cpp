/*
 * Drops a capsule from high up onto one of several landing points, passing through or crushing
 * what it touches, then opens it to fight. InitializeWeapon works out the points and hooks this
 * object up to its path follower and the feelers on its parts, so it has to run before a flight.
 * StartFlying picks a route and sets the hull moving; when the follower is done,
 * OnTweenPathCompleted fixes the hull, frees the cover and starts the shooting. A bubble or
 * destruction can cut the flight short.
 */
#include "game/enemies/units/machines/EnemySpaceMarines.h"

#include <numeric>

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/objects/Explosive.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/paths/FollowTweenPathByPhysics.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/props/Platform.h"
#include "game/projectiles/energy/BlackHoleProjectile.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon {

void EnemySpaceMarines::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  colliderForSizeCheck = controller.Get<CapsuleCollider>();
  physicsMove = Get<Additional::FollowTweenPathByPhysics>();
  // A follower already on the object is reused; OnDestroyed removes it in either case.
  if (!physicsMove) physicsMove = object.Add<Additional::FollowTweenPathByPhysics>();
  physicsMove->SetBaseController(this);
  PlaceEndPoints();
  coverFixedJoint = cover->Get<FixedJoint>();
  // Only parts that carry a feeler report what they touch, and the reports end up in
  // OnDetectChildTrigger2D.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (auto feeler = part->Get<ChildToParentCollision>()) feeler->AddBaseController(this);
  explosive->InitExplosive(nullptr, ::GameSide::AI);
}

void EnemySpaceMarines::PlaceEndPoints() {
  InfoGameplayController& view = *InfoGameplayController::instance;
  // With the offset at -10 the field starts 17 + 10 = 27 right of the screen's left edge. For
  // edges at -50 and 50 that is -23, the gap is 73 / 4 = 18.25, and the points fall at -14.75,
  // 3.5, 21.75 and 40, the last one 10 short of the right edge.
  float left = view.HorizontalExtendLeft() + 17 - xOffsetFromLeftScreenSize;
  float gap = std::fabs(view.HorizontalExtendRight() - left) / static_cast<float>(countPointsOnFieldForSpawn);
  for (int i = 1; i <= countPointsOnFieldForSpawn; i++)
    availableEndPoints.push_back({left + gap * static_cast<float>(i) - xOffsetFromRightScreenSize, groundStuckYPos, 0});
}

void EnemySpaceMarines::SpawnWeapon() {
  SimpleWeaponGeneric::SpawnWeapon();
  IgnoreGroundForUnit(true);
  SwitchDestroyTriggers(true);
  flyingParticle->object.SetActive(false);
  explosive->ResetExplosion();
  WeaponController()->IsWeaponStatic = false;
}

// Both arguments are ignored, as the route comes from GetRoutePoints alone. Only the first part's
// body is driven along it, and the cover is welded on before it moves, so that the capsule travels
// shut.
void EnemySpaceMarines::StartFlying(Vector3, float) {
  constexpr float noseDown = 90;  // it is drawn standing on its nose
  coverFixedJoint->SetEnabled(true);
  physicsMove->SetPath(GetRoutePoints())
      .SetSpeed(static_cast<float>(movingSpeed))
      .SetFollowRotation(noseDown)
      .StartMoving(weaponParts.front()->GetRigidbody(), 1);
  flyingParticle->object.SetActive(true);
  SoundsManager::PlaySound("EnemySpaceMarines_Flying");
}

void EnemySpaceMarines::StopFlying() { physicsMove->StopMoving(); }

// The landing points are tried by chance, but for that of the capsule before. When none is clear, the last one has to
// do, unless another unit stands there: nobody would see that there are two.
std::vector<Vector3> EnemySpaceMarines::GetRoutePoints() {
  // A route is a start at height 30, shifted sideways by chance, and the landing point. At the
  // full shift of 10, the drop of 30 + 17.911 = 47.911 slants by about 12 degrees.
  auto routeTo = [this](int index) {
    Vector3 end = GetEndPoint(index);
    return std::vector<Vector3>{{end.x + Random::Shared().Range(-xOffsetForFallAngle, xOffsetForFallAngle), 30, 0},
                                end};
  };
  std::vector<Vector3> route = routeTo(0);
  std::vector<int> availableTryPoints(availableEndPoints.size());
  std::iota(availableTryPoints.begin(), availableTryPoints.end(), 0);
  int index = lastSpawnPositionIndex;
  bool isClear = false;
  while (!isClear && !availableTryPoints.empty()) {
    auto drawn = availableTryPoints.begin() + Random::Shared().Range(0, static_cast<int>(availableTryPoints.size()));
    index = *drawn;
    // A drawn index leaves the list, so the loop ends after four rounds at the latest with the
    // default count.
    availableTryPoints.erase(drawn);
    if (index != lastSpawnPositionIndex) route = routeTo(index);
    isClear = IsRouteClear(route.front(), route.back());
  }
  // Finds the leftmost point with no unit on it. If all are taken this is end(), and the route
  // stays as it is.
  auto free = std::ranges::find_if_not(availableEndPoints, &IsTaken);
  if (!isClear && IsTaken(route.back()) && free != availableEndPoints.end()) {
    index = static_cast<int>(free - availableEndPoints.begin());
    route = routeTo(index);
  }
  lastSpawnPositionIndex = index;
  return route;
}

// An index out of range is logged and answered with the origin, so the list is not read past its
// ends.
Vector3 EnemySpaceMarines::GetEndPoint(int index) const {
  if (index >= 0 && index < std::ssize(availableEndPoints)) return availableEndPoints[static_cast<size_t>(index)];
  Dev::Logger::LogError(index < 0 ? "Try get end point index less than 0"
                                  : "Try get end point index more than availablepoints array size. Index: " +
                                        std::to_string(index) + " Size: " + std::to_string(availableEndPoints.size()));
  return {};
}

// Casts two rays along the route, one for each edge of the capsule, and both must first meet
// something it can land on or pass. Their length of 60 outreaches the longest default route, about
// 49, so that they can get as far as the ground.
bool EnemySpaceMarines::IsRouteClear(Vector2 startPoint, Vector2 endPoint) const {
  PhysicsFilter filter{.layers = ~Layers::Mask({"EnemyProjectileLayer", "PartLayer 1", "PartLayer 2"})};
  Vector2 direction = (endPoint - startPoint).Normalized(), halfWidth{colliderForSizeCheck->Size().x / 2, 0};
  auto isClearFrom = [&](Vector2 from) {
    return IsHittedToAvailableObject(Physics::Ray(from, direction, 60, filter).collider);
  };
  return isClearFrom(startPoint - halfWidth) && isClearFrom(startPoint + halfWidth);
}

// The circle is centred 4 above the point with a radius of 3, so it covers heights from 1 to 7
// over it and keeps off the ground line. One hit settles the matter, hence the limit of 1.
bool EnemySpaceMarines::IsTaken(Vector3 endPoint) {
  constexpr float room = 3;
  return !Physics::OverlapCircle(endPoint + Vector3{0, room + 1}, room,
                                 {.layers = Layers::Mask({"EnemyWeaponLayer"}), .most = 1})
              .empty();
}

bool EnemySpaceMarines::IsHittedToAvailableObject(Ref<Collider> collider) {
  // A ray that meets nothing counts as blocked, since no ground was found to land on.
  if (!collider) return false;
  const SceneObject& hit = collider->object;
  return hit.HasTag(Tags::Ground) || hit.HasTag(Tags::Projectile) || hit.HasTag("DestroyedCatapultPart");
}

// The first tag that matches decides, so an object is handled in one way only: projectiles and
// platforms are let through, obstacles and ground defences take a hit of 99999.
void EnemySpaceMarines::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  constexpr float flattens = 99999;
  if (other.object.HasTag(Tags::Projectile)) {
    if (auto projectile = other.Get<Projectile::BaseProjectile>()) PassProjectile(*projectile);
  } else if (other.object.HasTag(Tags::Platform)) {
    for (const Ref<Collider>& ground : other.GetAllBelow<Collider>())
      if (ground->object.HasTag(Tags::Platform)) IgnorePartsWithObject(*ground, true);
  } else if (other.object.HasTag(Tags::ObstaclePart)) {
    if (auto obstacle = other.Get<Additional::Obstacle::ObstaclePart>()) obstacle->PartHit(flattens);
  } else if (other.object.HasTag(Tags::GroundDefence)) {
    if (auto defence = other.Get<Part::GroundDefencePart>()) defence->DefenceHit(flattens);
  }
}

// Collisions are switched off only in flight, and only for projectiles that lie on the ground or
// are black holes. The disabler is told in any case.
void EnemySpaceMarines::PassProjectile(Projectile::BaseProjectile& projectile) {
  bool isInTheWay = projectile.IsOnGround || dynamic_cast<Projectile::BlackHoleProjectile*>(&projectile);
  if (physicsMove->IsMoving() && isInTheWay && projectile.physicCollider)
    IgnorePartsWithObject(*projectile.physicCollider, true);
  if (projectile.relatedDisabler) projectile.relatedDisabler->EnableClearing(-1);
}

void EnemySpaceMarines::OnTweenPathCompleted() {
  WeaponPart& hull = *weaponParts.front();
  // Kinematic first, so that forces no longer move the hull when the cover comes loose.
  hull.GetRigidbody()->SetKind(BodyKind::Kinematic);
  coverFixedJoint->SetEnabled(false);
  // Brings the controller's collider to where the hull came down, measured in the collider's own
  // space, and 1 higher: a hull at (2, -5) there gives an offset of (2, -4).
  colliderForSizeCheck->SetOffset(Vector2(colliderForSizeCheck->transform.ToLocal(hull.transform.Position())) +
                                  Vector2{0, 1});
  if (isShowed) StartShooting();
  SwitchDestroyTriggers(false);
  flyingParticle->object.SetActive(false);
  SoundsManager::PlaySound("EnemySpaceMarines_EarthTouch");
  CanTakeEarthquakeDamage = true;
}

// A shot comes out from behind the capsule's wall.
void EnemySpaceMarines::OnProjectileShooted(UniversalWeaponBase&, Ref<Projectile::BaseProjectile> projectile,
                                            ProjectileType) {
  Ref<SpriteRenderer> look = projectile ? projectile->Get<SpriteRenderer>() : nullptr;
  if (!look) return;
  look->sortingLayer = "CatapultPart";
  look->order = -4539;
  CallAfter(0.25f, Clock::Game, this, [projectile, look] {
    // The shot may be gone by now. If it is only back in the pool, it still gets its layer back
    // for the next use, but its side is left alone.
    if (!projectile) return;
    look->sortingLayer = "Default";
    if (!projectile->IsInPool()) projectile->ChangeLaunchedSide(projectile->Side());
  });
}

void EnemySpaceMarines::OnBubbleStateChanged(bool state) {
  WeaponPart& hull = *weaponParts.front();
  if (state) {
    IgnoreGroundForUnit(false);
  } else {
    StopFlying();  // or its path would drag it out of the bubble
    Transform& root = WeaponController()->transform;
    // Kept and put back, so that moving the root to the hull's height does not carry this object
    // along.
    Vector3 place = transform.Position();
    root.SetPosition({root.Position().x, hull.transform.Position().y, root.Position().z});
    transform.SetPosition(place);
  }
  hull.ResetRigidbody();
}

void EnemySpaceMarines::WeaponDestroyed() {
  if (isDestroyed) return;
  SimpleWeaponGeneric::WeaponDestroyed();
  StopFlying();  // a wreck does not land and open fire
  IgnoreGroundForUnit(false);
  // Detached before it goes off, so that the explosion does not depend on what becomes of the
  // wreck.
  explosive->transform.SetParent(nullptr);
  DetonateExplosive(false);
}

void EnemySpaceMarines::DetonateExplosive(bool towerTouched) {
  explosive->Explode(towerTouched, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
}

// Covers the ground objects that exist at the time of the call; ground added later is not affected
// until the next one.
void EnemySpaceMarines::IgnoreGroundForUnit(bool isIgnore) {
  for (const Ref<SceneObject>& ground : SceneObject::FindAllWithTag(Tags::Ground))
    for (const Ref<Collider>& collider : ground->GetAll<Collider>()) IgnorePartsWithObject(*collider, isIgnore);
}

// Ignoring works by pairs, so every collider of every part has to be told: 5 parts with 2
// colliders each make 10 calls for a single collider.
void EnemySpaceMarines::IgnorePartsWithObject(Collider& collider, bool isIgnore) {
  for (const Ref<WeaponPart>& part : weaponParts)
    for (const Ref<Collider>& own : part->GetAll<Collider>()) own->Ignore(collider, isIgnore);
}

void EnemySpaceMarines::SwitchDestroyTriggers(bool on) {
  for (const Ref<Collider>& trigger : destroyTriggers) trigger->SetEnabled(on);
}

void EnemySpaceMarines::OnDestroyed() {
  if (physicsMove) Destroy(Ref<Component>(physicsMove));
}

}  // namespace Logic::Weapon
