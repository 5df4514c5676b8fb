/*
 * Flies a projectile along its path and, when a Collide method is called, looks for targets on the
 * line from its origin to its tip. Helmets and shields can stop it unless its damage type is
 * piercing. A hit on flesh makes other types stick: the body leaves the simulation, hangs on what
 * it struck, and pushes that at the end of the frame. An enemy's E_criticalPoint takes the damage
 * at once. After sticking, isStack keeps it from striking again.
 */
#include "game/characters/legacy/E_criticalPoint.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

// The arrow or spear of the older build: it finds what it pierces by a line to its tip, and pushes that.
class ArrowControllerD : public Component {
 public:
  bool isSpear = false;
  bool isFollowTrajectory = true;
  Ref<Transform> blade, point;
  Ref<SpriteRenderer> blade_spr_rnd;
  Ref<SceneObject> blood;
  int damage_type = 0;
  float damage = 0;
  FIELDS(ArrowControllerD, Component, isSpear, isFollowTrajectory, blade, point, blade_spr_rnd, blood, damage_type,
         damage)

  bool isStack = false;  // stuck

  void CollideWithPlayer();
  void CollideWithEnemy();
  void CollideWithEnemyImmediately();
  void CollideWithHelmet();
  void ImpactWithHelmet();
  void ImpactWithFlesh(const RayHit& hit, bool isPlayer);
  void Stack();

  // Each one is removed after 10 seconds, whether it hit or not.
  void OnCreated() override { Destroy(object, 10); }
  void OnPhysicsStep() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  // A harmless one does nothing to flesh; a piercing one ignores cover and does not stick.
  static constexpr int harmless = 4, piercing = 6;  // of the damage types

  std::vector<RayHit> Hits(const PhysicsFilter& filter = {}) const;
  void StrikeFirst(std::string_view tag, bool isPlayer);
  void StrikeUnlessCovered(const std::vector<RayHit>& hits, bool isPlayer);
  void Push(Collider& struck, Vector2 velocity, bool isPlayer);
};

void ArrowControllerD::OnPhysicsStep() {
  Vector2 velocity = Get<Body>()->Velocity();
  // A zero velocity has no direction, so the last angle is kept.
  if (!isStack && isFollowTrajectory && velocity.SquaredLength() > 0) transform.SetAngle(velocity.Angle());
}

void ArrowControllerD::OnTriggerEnter(Collider& other) {
  const SceneObject& met = other.object;
  if (!met.HasTag(Tags::TowerPart) && !met.HasTag(Tags::CatapultPart) && !met.HasTag(Tags::CharacterPart)) return;
  Ref<WeaponPart> part = met.Get<WeaponPart>();
  // A part of any material but metal stops it dead, and so does one without a WeaponPart; metal
  // leaves its body moving.
  if (!part || part->partMaterial != WeaponPartMaterial::Metal) Get<Body>()->SetKind(BodyKind::Static);
}

std::vector<RayHit> ArrowControllerD::Hits(const PhysicsFilter& filter) const {
  return Physics::LineAll(transform.Position(), point->Position(), filter);
}

void ArrowControllerD::CollideWithPlayer() {
  damage_type == piercing ? StrikeFirst(Tags::Player, true) : StrikeUnlessCovered(Hits(), true);
}

void ArrowControllerD::CollideWithEnemy() {
  damage_type == piercing ? StrikeFirst("Enemy", false) : StrikeUnlessCovered(Hits(), false);
}

void ArrowControllerD::CollideWithEnemyImmediately() {
  if (damage_type == piercing) return StrikeFirst("Enemy", false);
  // The mask leaves out only the arrow layer: if that were layer 3, 1 << 3 is 8 and ~8 clears that
  // one bit. Other arrows on the line then cannot be hits.
  StrikeUnlessCovered(Hits({.layers = ~(1 << Layers::Number("arrow"))}), false);
}

void ArrowControllerD::CollideWithHelmet() {
  for (const RayHit& hit : Hits())
    if (hit.collider->object.HasTag(Tags::Helmet)) return ImpactWithHelmet();
}

void ArrowControllerD::StrikeFirst(std::string_view tag, bool isPlayer) {
  for (const RayHit& hit : Hits())
    if (hit.collider->object.HasTag(tag)) return ImpactWithFlesh(hit, isPlayer);
}

void ArrowControllerD::StrikeUnlessCovered(const std::vector<RayHit>& hits, bool isPlayer) {
  // The first hit that matters decides, in the order the line gives them: a helmet or shield
  // listed before the flesh ends the search.
  for (const RayHit& hit : hits) {
    const std::string& tag = hit.collider->object.Tag();
    if (tag == Tags::Helmet) return ImpactWithHelmet();
    if (!isPlayer && (tag == "shield" || tag == "shield_indestructible")) return;
    if (tag == Tags::Player) return ImpactWithFlesh(hit, isPlayer);
  }
}

void ArrowControllerD::ImpactWithHelmet() {
  // One stopped by a helmet goes after 4 seconds, without waiting for the full 10.
  if (damage_type != piercing && !isStack) Destroy(object, 4);
}

void ArrowControllerD::ImpactWithFlesh(const RayHit& hit, bool isPlayer) {
  if (isStack || damage_type == harmless) return;
  Ref<Collider> struck = hit.collider;
  if (damage_type != piercing) {
    // Read before the body leaves the simulation, because Push needs the speed it had in flight.
    Vector2 velocity = Get<Body>()->Velocity();
    Stack();
    Get<Body>()->SetSimulated(false);
    blade_spr_rnd->order = -10;
    // From now on it moves with the part it struck.
    transform.SetParent(struck->transform);
    // Push waits for the end of the frame, so it runs after TakeHit below and sees the state which
    // that hit left.
    InvokeWaitEndOfFrame(this, [=, this] { Push(*struck, velocity, isPlayer); });
  }
  Ref<E_criticalPoint> part = struck->Get<E_criticalPoint>();
  // The player takes no damage here; he only gets the push.
  if (!isPlayer && part) part->TakeHit(blade, transform.Angle(), damage_type, damage);
}

void ArrowControllerD::Stack() {
  isStack = true;
  isFollowTrajectory = false;
  // With its collider off it no longer touches anything while it hangs there.
  if (Ref<Collider> collider = GetBelow<Collider>()) collider->SetEnabled(false);
}

// A spear goes deep into all that is not frozen.
void ArrowControllerD::Push(Collider& struck, Vector2 velocity, bool isPlayer) {
  Ref<E_criticalPoint> part = struck.Get<E_criticalPoint>();
  // For the player, or for a part without E_criticalPoint, there is no frozen state to ask about,
  // so a spear goes deep.
  bool goesDeep = isSpear && (isPlayer || !part || part->hp->current_state != E_hp::states::frozen);
  float strength = !goesDeep ? 1 : struck.Name() == "body" ? 3 : 1.5f;
  // At speed 10 the force is 300 for an arrow or a frozen target, 900 for a spear in the body and
  // 450 for one elsewhere.
  if (struck.GetBody()) struck.GetBody()->ApplyForce(velocity * (30 * strength));
  if (!goesDeep) return;
  // Moves it on by a fiftieth of a second of flight: 0.2 units at speed 10.
  transform.SetPosition(Vector2(transform.Position()) + velocity * 0.02f);
  if (Ref<SpriteRenderer> look = Get<SpriteRenderer>()) look->order = -10;
  if (blood) blood->SetActive(true);
}
