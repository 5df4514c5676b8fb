/*
 * Runs a block's life from rest to debris. Once the player spawns or the terrain grows, a routine
 * records the block's rest pose and then compares its current pose with it, killing whoever stands
 * on it when it strays and asking for its removal when it goes far. Separately, the physics step
 * and contacts turn falls into damage through Hit, which leads to PartDestroyed. That method works
 * in a strict order: free what hangs below the block, deactivate it, throw the debris, then tell
 * the listeners.
 */
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/util/Logger.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/obstacles/TankModeObstacleDestroyedPart.h"
#include "game/modes/tank/obstacles/TankModeObstaclesConstruction.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "runtime/object/Layers.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace {

// A foot that is set exactly on a block would kick it away.
void LetFeetRestOn(Collider& floor, Transform& unit) {
  // Only the front foot's collider stops colliding with the floor; a stickman without such a foot,
  // or with it inactive, is left as it was.
  for (const auto& stickman : unit.GetAllBelow<Logic::Character::CharacterBase>()) {
    auto foot = std::ranges::find_if(stickman->PartList(), [](const auto& limb) { return limb->IsFrontFoot(); });
    if (foot == stickman->PartList().end()) continue;
    if (Ref<Collider> sole = (*foot)->Get<Collider>(); sole && sole->IsActive()) sole->Ignore(floor);
  }
}

}  // namespace

void TankModeObstaclePart::Initialize(WeaponPartMaterial material) {
  // A list that is already filled is kept. The search includes inactive objects because the pieces
  // wait switched off until Activate.
  if (destroyed.empty()) destroyed = GetAllBelow<TankModeObstacleDestroyedPart>(Inactive::Include);
  for (const auto& piece : destroyed) piece->Init(material);
  currentHealth = Model->health;
  standingEntities.clear();
  rigidbody = Get<Body>();
  objectDisabler = View::ObjectDisabler::Of(object);
  isStable = true;
}

void TankModeObstaclePart::OnStart() {
  Ref<Transform> parent = transform.Parent();
  // The first block to start adds the construction to the shared parent, and the later ones find
  // it there, so a parent gets just one.
  if (parent && !parent->Get<TankModeObstaclesConstruction>()) parent->object.Add<TankModeObstaclesConstruction>();
}

void TankModeObstaclePart::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  auto level = TankModeLevelLogic::Instance ? TankModeLevelLogic::Instance->SpawnedLevel() : nullptr;
  // Remembered so that OnDisabled unsubscribes from the same terrain, even if the level has
  // changed by then.
  terrain = level ? level->Terrain : nullptr;
  if (terrain) terrain->on_generation_over.Add(this, &Self::OnTerrainBlockGenerated);
  if (!rigidbody) return;
  rigidbody->Sleep();
  // Put to sleep a second time after a physics step, since that step can wake the body again.
  InvokeWaitForFixedUpdate(this, [this] { rigidbody->Sleep(); });
}

void TankModeObstaclePart::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
  if (terrain) terrain->on_generation_over.Remove(this, &Self::OnTerrainBlockGenerated);
  isStabilityCheckerEnabled = false;  // its routine has ended
}

void TankModeObstaclePart::OnPlayerSpawned(const Hashtable& args) {
  // Only the first spawn starts the check, and only for blocks within the horizontal view; the
  // others wait for terrain to be generated.
  if (args.Get<bool>("isRespawn")) return;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float x = transform.Position().x;
  if (x >= view.HorizontalExtendLeft() && x <= view.HorizontalExtendRight()) StartStabilityChecker();
}

void TankModeObstaclePart::OnTerrainBlockGenerated(Ref<QuickTerrain2D::Block> block) {
  // Reacts to the last two terrain blocks only: with 10 in all, indexes 8 and 9 pass.
  if (isStabilityCheckerEnabled || block->index < terrain->blocks_total - 2) return;
  InvokeDelayed(this, 2, [this] { StartStabilityChecker(); });
}

void TankModeObstaclePart::StartStabilityChecker() {
  // The flag lets one routine run at a time, however many spawn and terrain events ask for it.
  if (!std::exchange(isStabilityCheckerEnabled, true)) StartRoutine(StabilityChecker());
}

Routine TankModeObstaclePart::StabilityChecker() {
  if (!rigidbody) {
    Dev::Logger::LogError("Not found rigidbody for obstacle part " + Name());
    co_return;
  }
  while (true) {
    // Capturing is retried on each pass until the block has come to rest, and nothing is judged
    // before both position and angle are known.
    CaptureRestPose();
    co_await Seconds(0.15f);
    if (defaultPosition && defaultRotation) CheckStability();
  }
}

void TankModeObstaclePart::CaptureRestPose() {
  // Each half of the pose is recorded once and then kept, so later drift is measured against the
  // first rest. The angle waits for the position.
  if (!defaultPosition && rigidbody->Velocity().Length() <= 0.05f)
    defaultPosition = startFallingPosition = transform.LocalPosition();
  float spin = rigidbody->Spin();
  if (!defaultRotation && defaultPosition && spin >= 0 && spin <= 0.8f)
    defaultRotation = DeltaAngle(0, transform.LocalAngle());
}

void TankModeObstaclePart::CheckStability() {
  float moved = Distance(Vector2(transform.LocalPosition()), *defaultPosition);
  float turned = std::abs(DeltaAngle(*defaultRotation, transform.LocalAngle()));
  bool isOutOfPlace = moved > ThreshouldStabilityPosition || turned > ThreshouldStabilityRotation;
  // The flag flips only when the block is out of place, so the units die once. A block moved by 4
  // loses them but stays; one moved by 5.5 is also put up for clearing. Turning from -10 to 2
  // degrees makes 12 and is enough for the first.
  if (isOutOfPlace && std::exchange(isStable, false)) DestroyStandingEntities();
  if (moved > ThreshouldToDisablePosition) OnDeactivationrequestedByStabilityBreak();
}

void TankModeObstaclePart::OnDeactivationrequestedByStabilityBreak() { objectDisabler->EnableClearing(-1); }

void TankModeObstaclePart::OnPhysicsStep() {
  if (!defaultPosition || isFalling) return;
  Vector2 place = transform.LocalPosition();
  // The mark moves down to the point where the fall is noticed, and OnContactEnter measures the
  // drop from there.
  if (startFallingPosition.y - place.y <= Model->thresholdFallDistanceToDamage) return;
  isFalling = true;
  startFallingPosition = place;
}

void TankModeObstaclePart::OnContactEnter(const Contact& contact) {
  float drop = startFallingPosition.y - transform.LocalPosition().y;
  // A contact counts as a landing only if the block has sunk below the mark since the fall was
  // noticed.
  bool hasLanded = isFalling && drop > 0;
  if (hasLanded) OnFell(drop);
  collisionReaction.OnCollision(contact);
  if (hasLanded || (contact.other && contact.other->object.HasTag(Tags::CatapultPart)))
    SoundsManager::PlaySound(Model->damageSfx);
}

void TankModeObstaclePart::OnFell(float drop) {
  // With the model's defaults a drop of 4 costs 4 * 5 = 20 of 200 health. A drop equal to the
  // threshold already counts.
  if (!Model->hasFallDamage || drop < Model->thresholdFallDistanceToDamage) return;
  Hit(Model->fallDamageMultiplier * drop, {}, {});
  isFalling = false;
}

void TankModeObstaclePart::Hit(float damage, Vector2 hitPos, Vector2 force) {
  if (isDestroyed || Model->isInvulnerability) return;
  currentHealth -= damage;
  if (currentHealth <= 0) PartDestroyed(hitPos, force);
}

void TankModeObstaclePart::PartDestroyed(Vector2 hitPos, Vector2 force) {
  // A repeated call ends here, so debris, sound and listeners are triggered once. Subclasses may
  // call this directly, which bypasses the invulnerability test in Hit.
  if (std::exchange(isDestroyed, true)) return;
  objectDisabler->DisableClearing();
  // Projectiles stuck in the block are its children and would be switched off with it, so they are
  // let go first.
  CheckStuckedProjectiles();
  // Before the block goes: they hang below it, and could not fall once they are inactive.
  DestroyStandingEntities();
  DisableObject();
  // Each piece detaches itself from the block before it turns active, so the inactive block can't
  // hold it back.
  ReleaseDebris(hitPos, force);
  StopRoutines();
  OnDestroyedAction();
  SoundsManager::PlaySound(Model->destroyedSfx);
  if (Model->destroyedFx)
    Model->destroyedFx->BuilderAutoReturned(5)
        .WithPosition(transform.Position())
        .WithRotation(transform.Rotation())
        .GetOrCreate();
}

void TankModeObstaclePart::CheckStuckedProjectiles() {
  for (const auto& projectile : GetAllBelow<Logic::Projectile::BaseProjectile>())
    projectile->CanStuck ? projectile->ProjectileUnstuck() : projectile->ReturnToPool();
}

void TankModeObstaclePart::ReleaseDebris(Vector2 hitPos, Vector2 force) {
  // A blow of strength 10 gives a torque of 20 at the default multiplier. Pieces below the hit
  // point get -20, the others 20. A zero force, as from a fall, leaves the pieces without any
  // push.
  float strength = force.Length(), torque = strength * destoryEffectTorqueMul;
  for (const auto& piece : destroyed)
    piece->Activate(force * destoryEffectForceMul.At(strength),
                    hitPos.y > piece->transform.Position().y ? -torque : torque);
}

void TankModeObstaclePart::OnSpawnedStandingEntity(Ref<IStandingEntity> entity) {
  // The unit may overlap the block it is placed on, and the ray must find that collider even when
  // it starts inside it.
  Physics::Setting fromInside(Physics::findsStart, true);
  Transform& unit = entity->EntityTransform();
  RayHit hit =
      Physics::Ray(unit.Position(), {0, -1}, 50, {.layers = Layers::Mask({"Platform", "Obstacle"}), .triggers = false});
  // Listed before the ray is judged, so a unit that found no ground still dies with this block.
  standingEntities.push_back(entity);
  if (!hit) return;
  TankModeStandingOnObserver::PlaceStandingAntityOnHitPoint(*entity, hit);
  // Parented after it is placed, so it then moves along with the block.
  unit.SetParent(transform);
  LetFeetRestOn(*hit.collider, unit);
}

// They leave the block, or the fallen would vanish with it.
void TankModeObstaclePart::DestroyStandingEntities() {
  for (const Ref<IStandingEntity>& entity : standingEntities) {
    if (!entity) continue;
    // A unit that has since moved to another parent is left where it is.
    if (Transform& unit = entity->EntityTransform(); unit.IsBelow(transform)) unit.SetParent(transform.Parent());
    // The list is not emptied, so this can run again when an unstable block later breaks; units
    // already destroyed are skipped.
    if (!entity->IsDestroyed()) entity->DestroyEntity();
  }
}
