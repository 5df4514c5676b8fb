/*
 * Deals damage both ways when a tank part rams something. A new contact is filtered, listed in
 * collisionStay and dealt with as a hit; PushOn deals with the listed contacts again after each
 * physics step. Both go through Detect, which picks the table entry by target and kind of contact
 * and calls the Ram method for that target. No damage is dealt until SetDamageProvider has
 * supplied a table, which RamDamageHandlerExtensions builds for one level.
 */
#include "game/modes/tank/player/ramming/RamDamageHandler.h"

#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/part/WeaponPart.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "game/modes/tank/traps/defences/TankModeDefenceTrap.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace {
// What only holds the tank off takes no harm.
DamageTarget RamTargetOf(const Collider& collider) {
  static const int wall = Layers::Number("TankWall");
  Ref<Body> body = collider.GetBody();
  if (!body || collider.IsTrigger() || collider.object.Layer() == wall) return DamageTarget::None;
  // The tag is read from the body's object, which need not be the one that holds the collider.
  const std::string& tag = body->object.Tag();
  if (tag == "CharacterPart") return DamageTarget::CharacterPart;
  if (tag == "CatapultPart") return DamageTarget::CatapultPart;
  if (tag == "TankModeObstaclePart") return DamageTarget::TankModeObstaclePart;
  return tag == "TankTrap" ? DamageTarget::TankTrap : DamageTarget::None;
}
}  // namespace

void RamDamageHandler::OnCreated() {
  rigidbody = Get<Body>();
  weaponPart = Get<WeaponPart>();
}

void RamDamageHandler::SetDamageProvider(RamDamageIndexer provider) {
  damageProvider = std::move(provider);
  // Ties the entries to this handler, so the table must be its own copy; the parameter is taken by
  // value for that.
  for (auto& [target, damage] : damageProvider->List())
    for (auto& [source, entry] : damage.DamagesBySource.List()) entry.SetHandler(this);
}

void RamDamageHandler::OnPhysicsStep() {
  // Empty rather than 0 without a body, so that an unknown speed differs from standing still.
  cachedSpeed = rigidbody ? std::optional(rigidbody->Velocity().Length()) : std::nullopt;
}

// A link of a track is always pressed by the wheels of its own tank: those are not worth watching.
void RamDamageHandler::OnContactEnter(const Contact& contact) {
  if (!contact.other || RamTargetOf(*contact.other) == DamageTarget::None) return;
  Ref<WeaponPart> part = contact.object->Get<WeaponPart>();
  if (part && part->GetWeaponSide() == weaponPart->GetWeaponSide()) return;
  // Listed before the damage is dealt: if the target breaks, its contact ends at once, and
  // OnContactExit must find the entry to remove.
  collisionStay.push_back(contact.other);
  Vector2 place = contact.points.empty() ? Vector2(transform.Position()) : contact.points.front().place;
  Detect(*contact.other, ContactSource::HitCollision, place);
}

void RamDamageHandler::OnContactExit(const Contact& contact) {
  // Removes one entry, as one contact adds one; the same collider can be listed more than once.
  if (auto found = std::ranges::find(collisionStay, contact.other); found != collisionStay.end())
    collisionStay.erase(found);
}

Routine RamDamageHandler::PushOn() {
  while (true) {
    // Waiting until the step is over lets HurtWhatStays see the contacts of that step.
    co_await AfterPhysicsStep();
    if (!collisionStay.empty()) HurtWhatStays();
  }
}

// Over a copy: what breaks ends its contact at once.
void RamDamageHandler::HurtWhatStays() {
  for (const Ref<Collider>& other : std::vector(collisionStay)) {
    std::vector<Contact> contacts = other ? other->Contacts() : std::vector<Contact>();
    auto ours =
        std::ranges::find_if(contacts, [&](const Contact& c) { return c.body == rigidbody && !c.points.empty(); });
    // A null collider has no contacts either, so it leaves the list here along with those that no
    // longer touch.
    if (ours == contacts.end())
      std::erase(collisionStay, other);
    else
      Detect(*other, ContactSource::Stay, ours->points.front().place);
  }
}

void RamDamageHandler::Detect(Collider& other, ContactSource source, Vector2 place) {
  if (!damageProvider) return;
  const RamDamage& ram = (*damageProvider)[RamTargetOf(other)];
  if (ram.Target == DamageTarget::None) return;
  // The body exists here: without one RamTargetOf gives None, and Detect has already returned.
  SceneObject& target = other.GetBody()->object;
  const Damage& damage = ram.DamagesBySource[source];
  if (ram.Target == DamageTarget::CharacterPart)
    RamStickman(target, damage);
  else if (ram.Target == DamageTarget::CatapultPart)
    RamPart(target, damage);
  else if (ram.Target == DamageTarget::TankModeObstaclePart)
    RamObstacle(target, damage, place);
  else
    RamTrap(target, damage);
}

void RamDamageHandler::RamStickman(SceneObject& target, const Damage& damage) {
  auto limb = target.Get<Logic::Character::CharacterPart>();
  auto stickman = limb ? limb->CharacterController() : nullptr;
  if (!stickman || stickman->GameSide() == weaponPart->GetWeaponSide() || stickman->IsKilled()) return;
  // Read before the blow, since it caps the recoil: with a value of 50 and a self scaler of 0.5, a
  // survivor costs the tank 25, but one killed with 20 health left costs only 10.
  float health = stickman->StickmanHP();
  limb->CharacterHitOutside(damage.Value() * damage.targetDamageScaler, DamageType::Collision, nullptr, false, false,
                            this);
  if (!stickman->IsKilled())
    HurtSelf(damage.Value(), damage);
  else if (health > 0)
    HurtSelf(health, damage);
}

void RamDamageHandler::RamPart(SceneObject& target, const Damage& damage) {
  Ref<WeaponPart> part = target.Get<WeaponPart>();
  if (!part || part->GetWeaponSide() == weaponPart->GetWeaponSide() || part->IsDestroyed()) return;
  // Noted before the hit, which may itself destroy the weapon: parts of an earlier wreck are
  // struck but cost the tank nothing.
  bool wasWreck = part->WeaponBase() && part->WeaponBase()->IsDestroyed();
  float health = part->CurrentComponentHealth();
  part->PartHit(this, damage.Value() * damage.targetDamageScaler, false, false);
  if (wasWreck) return;
  if (!part->IsDestroyed()) return HurtSelf(damage.Value(), damage);
  if (health <= 0) return;
  // Leaves the broken part at exactly 0, whatever the hit took it to.
  part->SetCurrentHealth(0);
  HurtSelf(health, damage);
}

void RamDamageHandler::RamObstacle(SceneObject& target, const Damage& damage, Vector2 place) {
  Ref<TankModeObstaclePart> block = target.Get<TankModeObstaclePart>();
  if (!block || block->IsDestroyed()) return;
  block->Hit(damage.Value() * damage.targetDamageScaler, place, rigidbody->Velocity());
  // A block that breaks costs the tank nothing; one that holds costs the full value times the self
  // scaler.
  if (!block->IsDestroyed()) HurtSelf(damage.Value(), damage);
}

void RamDamageHandler::RamTrap(SceneObject& target, const Damage& damage) {
  Ref<TankModeDefenceTrap> trap = target.Get<TankModeDefenceTrap>();
  // A trap is hit without a call to HurtSelf, so its self scaler has no effect here.
  if (trap && !trap->IsDestroyed()) trap->OnHitOutside(damage.Value() * damage.targetDamageScaler);
}

void RamDamageHandler::HurtSelf(float amount, const Damage& damage) {
  weaponPart->PartHit(this, amount * damage.selfDamageScaler, false, false);
}

void RamDamageHandlerExtensions::Initialize(const std::vector<Ref<RamDamageHandler>>& handlers,
                                            const std::vector<TankModeDamageByTarget>& damageByTarget, int upgrade) {
  std::vector<RamDamage> entries;
  // Keeps only the row of this upgrade, so a change of level needs a new call.
  for (const TankModeDamageByTarget& table : damageByTarget)
    entries.push_back({table.target, DamageHitTypeIndexer(table.Damage()[upgrade].List())});
  // Builds a separate indexer for each handler from the same entries, because SetDamageProvider
  // writes the handler into it.
  for (const Ref<RamDamageHandler>& handler : handlers)
    if (handler) handler->SetDamageProvider(RamDamageIndexer(entries));
}

// Raises the damage and both scalers evenly until they reach the given defaults at the last level.
// At level 2 of 5 the share is 0.4: a hit of 100 becomes 40 and a self scaler of 0.5 becomes 0.2.
// As value and scaler are multiplied later, their product is then only 0.16 of its full size.
std::vector<TankModeDamageByTarget> RamDamageHandlerExtensions::GetDefaultSettings(int upgradesCount,
                                                                                   float defaultHitDamage,
                                                                                   float defaultStayDamage,
                                                                                   float defaultSelfDamagePercent,
                                                                                   float defaultTargetDamagePercent) {
  // Rules out a table without levels.
  if (upgradesCount < 1) throw std::invalid_argument("upgradesCount");
  std::vector<TankModeDamageTypePerSource> levels;
  for (int level = 1; level <= upgradesCount; level++) {
    float share = static_cast<float>(level) / static_cast<float>(upgradesCount);
    float self = defaultSelfDamagePercent * share, target = defaultTargetDamagePercent * share;
    levels.push_back({{true, defaultHitDamage * share, self, target}, {defaultStayDamage * share, self, target}});
  }
  // Only these two kinds are listed, so with these settings Detect passes over obstacles and
  // traps.
  return {{DamageTarget::CatapultPart, levels}, {DamageTarget::CharacterPart, levels}};
}
