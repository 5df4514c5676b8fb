/*
 * Makes the parts of an ice fence answer a touch with a freezing blast. The reactions to weapon
 * parts and characters filter out what should not trigger it, then meet in Blast, which shows the
 * burst, freezes what is near and counts the blast on the fence. Contacts go through BlastAt,
 * which also starts a cooldown. The count belongs to the fence and is shared by its parts, while
 * each part has its own cooldown. ReactWithPartByRadius is the step that a subclass extends.
 */
#include "game/abilities/defences/GroundDefenceIce.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/frost/Frost.h"
#include "game/combat/frost/MaskController.h"
#include "game/core/Tags.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/objects/Explosive.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Part {

// The part of an ice fence: a touch freezes all around, of either side.
class GroundDefenceIcePart : public GroundDefencePart {
  FIELDS(GroundDefenceIcePart, GroundDefencePart)

 public:
  void InitializePart(Logic::Defence::GroundDefenceBase& defenceBase) override;

 protected:
  void CharacterPartReact(Collider& collider) override;
  void CharacterPartReact(const Contact& contact) override;
  void PartReact(const Contact& contact) override;
  virtual void ReactWithPartByRadius(WeaponPart& part);

  // Null when the part sits in a defence of another kind; Blast then does nothing.
  Ref<Logic::Defence::GroundDefenceIce> defenceIce;

 private:
  bool IsReadyFor(const Contact& contact) const;
  void BlastAt(const Contact& contact, Ref<WeaponPart> touched);
  void Blast(Vector2 point, Ref<WeaponPart> touched);
  void ShowBlast(Vector2 point, Ref<WeaponPart> touched) const;
  void DetectAndFrozenEnvironment(Vector2 point);

  double cooldownTime = 0;  // in real time
};

// Its blast also deals a blow to every part that it freezes.
class GroundDefenceDamagingIcePart : public GroundDefenceIcePart {
 public:
  float oncePartDamage = 100;
  FIELDS(GroundDefenceDamagingIcePart, GroundDefenceIcePart, oncePartDamage)

 protected:
  void ReactWithPartByRadius(WeaponPart& part) override;
};

namespace {
bool IsUnfrozenLimb(const SceneObject& object) {
  Ref<Character::CharacterPart> limb = object.Get<Character::CharacterPart>();
  return limb && object.HasTag(::Tags::CharacterPart) && !limb->IsFrozen();
}
}  // namespace

void GroundDefenceIcePart::InitializePart(Logic::Defence::GroundDefenceBase& defenceBase) {
  GroundDefencePart::InitializePart(defenceBase);
  // The base is known only as a general defence, so the ice settings have to be reached by a
  // checked cast.
  defenceIce = dynamic_cast<Logic::Defence::GroundDefenceIce*>(&defenceBase);
  isFrozen = isMadeOfIce = true;
}

bool GroundDefenceIcePart::IsReadyFor(const Contact& contact) const {
  // A contact without points is turned away here, because BlastAt reads the first point without
  // asking.
  return Time::real > cooldownTime && !contact.points.empty();
}

void GroundDefenceIcePart::PartReact(const Contact& contact) {
  Ref<WeaponPart> part = contact.object->Get<WeaponPart>();
  if (!part || !contact.object->HasTag(::Tags::CatapultPart) || !IsReadyFor(contact)) return;
  // Comes before the frozen test, so a part that is already frozen still gets this step, though it
  // sets off no blast.
  MeetDrillingRobber(*part);
  if (part->IsFrozen()) return;
  // A boss that still stands deals crushing damage to the fence, and the blast follows all the
  // same.
  if (part->CheckIsBoss() && !part->IsDestroyed()) DefenceHit(crushingDamage);
  BlastAt(contact, part);
}

void GroundDefenceIcePart::CharacterPartReact(const Contact& contact) {
  // A limb that is already frozen triggers nothing, so a crew held in the ice does not use up the
  // blasts.
  if (IsReadyFor(contact) && IsUnfrozenLimb(*contact.object)) BlastAt(contact, nullptr);
}

void GroundDefenceIcePart::CharacterPartReact(Collider& collider) {
  // A bare collider brings no contact points, so the blast starts at its point nearest to this
  // part.
  if (IsUnfrozenLimb(collider.object)) Blast(collider.NearestPoint(transform.Position()), nullptr);
}

void GroundDefenceIcePart::BlastAt(const Contact& contact, Ref<WeaponPart> touched) {
  // At real time 10 the next contact counts only after 10.5, so one long touch does not spend all
  // the blasts at once.
  cooldownTime = Time::real + 0.5;
  Blast(contact.points.front().place, touched);
}

void GroundDefenceIcePart::Blast(Vector2 point, Ref<WeaponPart> touched) {
  if (!defenceIce) return;
  ShowBlast(point, touched);
  DetectAndFrozenEnvironment(point);
  // With a limit of 3, the third blast brings the count to 3 and deals the crushing damage. The
  // damage comes after the freezing, so the last blast still takes full effect.
  if (++defenceIce->amountFrozen >= defenceIce->maxFreezeCount) DefenceHit(crushingDamage);
}

// The ice is seen through the burst's mask, which therefore rides on the unit.
void GroundDefenceIcePart::ShowBlast(Vector2 point, Ref<WeaponPart> touched) const {
  float duration = defenceIce->frozenDuration;
  Ref<SceneObject> burst =
      EffectManager::GetEffect(EffectManager::EffectsType::FrozenExplosion, point, duration + 0.1f, false);
  if (auto control = burst->Get<ParticleEmitControl>()) control->InitializeParticle(GameSide::Player1);
  // Only a touched weapon part gets a mask; a blast set off by a character passes null and shows
  // the burst alone.
  Ref<MaskController> mask = touched ? Frost::MaskOf(burst) : nullptr;
  if (!mask) return;
  mask->SetMask(touched->WeaponBase(), false, defenceIce->frozenRadius, duration);
  mask->transform.SetParent(touched->transform);
}

void GroundDefenceIcePart::DetectAndFrozenEnvironment(Vector2 point) {
  constexpr float crewThawsSooner = 0.3f;
  std::vector<Ref<Collider>> near = Physics::OverlapCircle(point, defenceIce->frozenRadius);
  // A query that finds fewer than two colliders freezes nothing, yet Blast still counts it.
  if (near.size() < 2) return;
  for (const Ref<Collider>& collider : near) {
    SceneObject& thing = collider->object;
    // The three tests stand apart and do not exclude one another; each needs both the component
    // and the matching tag.
    if (auto part = thing.Get<WeaponPart>(); part && thing.HasTag(::Tags::CatapultPart)) ReactWithPartByRadius(*part);
    if (auto limb = thing.Get<Character::CharacterPart>(); limb && thing.HasTag(::Tags::CharacterPart))
      limb->SetFrozen(defenceIce->frozenDuration - crewThawsSooner, true);
    if (auto charge = thing.Get<Logic::Additional::Explosive>(); charge && thing.HasTag(::Tags::Explosive))
      charge->Freeze(GameConsts::frozenDuration);
  }
}

void GroundDefenceIcePart::ReactWithPartByRadius(WeaponPart& part) {
  part.SetFrozen(defenceIce->frozenDuration, false, false, true);
}

void GroundDefenceDamagingIcePart::ReactWithPartByRadius(WeaponPart& part) {
  // The freeze comes first, so the part is already told to freeze when the blow lands.
  GroundDefenceIcePart::ReactWithPartByRadius(part);
  part.PartHit(this, oncePartDamage, true, false);
}

}  // namespace Logic::Part
