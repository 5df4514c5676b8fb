/*
 * Turns the breaking of a mine into an explosion that lasts several frames. DefenceDestroyed leads
 * to Detonate, which hides the parts and starts Blast; that wounds everything in the circle, shows
 * the flash, pushes for a moment, and only then lets the base class record the breaking. Until
 * that last step isDestoyed is still false, so isExploded is what holds off a second blast.
 * Restore stops a running blast and makes the mine ready again.
 */
#include "game/abilities/defences/GroundDefenceBase.h"
#include "game/abilities/defences/GroundDefencePart.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/damage/IDamageSource.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/CircleCollider.h"

class PointEffector;

namespace Logic::Defence {

// A mine: whatever wears it down sets it off. Its root carries the circle of the blast, and the effector.
class GroundDefenceExplosive : public GroundDefenceBase, public IDamageSource {
  FIELDS(GroundDefenceExplosive, GroundDefenceBase)

 public:
  void SpawnDefence(int index) override;
  void Restore() override;
  void DefenceDestroyed() override;

 private:
  void Detonate();
  Routine Blast();
  Routine WoundAllAround();
  void Wound(const Collider& victim);
  void SwitchPush(bool on);

  // Set by the first trigger and cleared only by Restore.
  bool isExploded = false;
  Ref<CircleCollider> explosionCollider;
  Ref<PointEffector> explosionEffector;
};

void GroundDefenceExplosive::SpawnDefence(int index) {
  GroundDefenceBase::SpawnDefence(index);
  explosionCollider = Get<CircleCollider>();
  explosionEffector = Get<PointEffector>();
  // The push must stay off until the blast, or the mine would shove things about from the moment
  // it is placed.
  SwitchPush(false);
}

void GroundDefenceExplosive::Restore() {
  GroundDefenceBase::Restore();
  StopRoutines();  // the rest of a blast would take the restored mine away
  SwitchPush(false);
  isExploded = false;
}

// A mine that has stopped working breaks like any other defence, without a blast.
void GroundDefenceExplosive::DefenceDestroyed() { isCanWork ? Detonate() : GroundDefenceBase::DefenceDestroyed(); }

void GroundDefenceExplosive::Detonate() {
  // More hits may arrive while the blast runs, and each of them would come through here again.
  if (std::exchange(isExploded, true)) return;
  for (const auto& part : defenceParts) part->object.SetActive(false);
  // The routine runs on the root, which is why only the parts were hidden above.
  if (object.IsActive()) StartRoutine(Blast());
}

Routine GroundDefenceExplosive::Blast() {
  // Everyone is wounded before the push begins, so damage is measured from where they stood.
  co_await WoundAllAround();
  co_await NextFrame();
  SoundsManager::PlaySound("GroundMineDetonation");
  co_await NextFrame();
  auto flash =
      EffectManager::GetEffect(EffectManager::EffectsType::ExplosionGroundMine, transform.Position(), 3, false);
  if (auto control = flash->Get<ParticleEmitControl>()) control->InitializeParticle(GameSide::Player1);
  SwitchPush(true);
  // The push lasts a fifth of a second and ends when the object is switched off.
  co_await Seconds(0.2f);
  object.SetActive(false);
  // Names the base class outright, since a plain call would come back to this class and end in
  // Detonate.
  GroundDefenceBase::DefenceDestroyed();
}

// A crowd is dealt with over several frames.
Routine GroundDefenceExplosive::WoundAllAround() {
  // The radius is read from the collider even though that is switched off at this point; it serves
  // as a setting for the query.
  std::vector<Ref<Collider>> victims = Physics::OverlapCircle(transform.Position(), explosionCollider->Radius());
  // Fewer than 200 victims go about 50 to a frame, more go in quarters. With 120, the loop pauses
  // at index 50 and 101 and so takes three frames; with 400 it pauses at 100, 201 and 302 and
  // takes four.
  size_t batch = victims.size() < 200 ? 50 : victims.size() / 4;
  for (size_t i = 0; i < victims.size(); i++) {
    if (i % (batch + 1) == batch) co_await NextFrame();
    // Frames pass inside this loop, so a collider found at the start may be gone by its turn.
    if (victims[i]) Wound(*victims[i]);
  }
}

// The splinters hurt more the farther they have flown.
void GroundDefenceExplosive::Wound(const Collider& victim) {
  constexpr float damagePerUnit = 16;
  // A victim 3 units from the centre takes 48, and one at the very centre takes none.
  float damage = damagePerUnit * Distance(Vector2(transform.Position()), Vector2(victim.transform.Position()));
  if (victim.object.HasTag(::Tags::CatapultPart)) {
    Ref<WeaponPart> part = victim.Get<WeaponPart>();
    // Whatever belongs to Player1 is spared, weapon parts here and characters below.
    if (part && part->GetWeaponSide() != GameSide::Player1) part->PartHit(this, damage, false, false);
  } else if (victim.object.HasTag(::Tags::CharacterPart)) {
    Ref<Character::CharacterPart> limb = victim.Get<Character::CharacterPart>();
    if (limb && limb->GetCharacterSide() != GameSide::Player1)
      limb->CharacterHitOutside(damage, DamageType::Unknown, nullptr, false, false, this);
  }
}

// The circle and the effector are switched as a pair, for the one gives the other its area.
void GroundDefenceExplosive::SwitchPush(bool on) {
  explosionCollider->SetEnabled(on);
  explosionEffector->SetEnabled(on);
}

}  // namespace Logic::Defence
