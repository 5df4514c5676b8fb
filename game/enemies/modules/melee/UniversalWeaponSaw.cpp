/*
 * Turns the contacts of a spinning blade into damage, sound and sparks. A first touch deals the
 * heavier damage and records a tower, defence or shield the blade has entered, stay callbacks bite
 * again each time a timer runs out, and exit callbacks clear the record. The looped grinding sound
 * follows the same state, so freezing and thawing can stop and resume it. Contact damage passes
 * through GetModifiedDamage when it is dealt. Shoot is a separate path: it launches another saw
 * from the projectile pool, starting where the blade is.
 */
#include "game/enemies/modules/melee/UniversalWeaponSaw.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/Logger.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/melee/HoldStill.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/TowerPart.h"
#include "game/projectiles/StoneProjectile.h"
#include "game/projectiles/barrels/AcidBarrelProjectile.h"
#include "game/projectiles/saws/SawSimpleProjectile.h"
#include "runtime/object/Tags.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon::UniversalWeapon {
namespace {

// The tag is tested first, so the component is looked up only on objects that carry it. A missing
// tag gives null, which callers test before use.
template <class T>
Ref<T> TaggedAs(const char* tag, const Collider& other) {
  return other.object.HasTag(tag) ? other.Get<T>() : nullptr;
}

}  // namespace

// The module registers itself with the blade's ChildToParentCollision, since the contacts happen
// on the blade's object and are handled here. Clearing IsShooted permits one throw again; Reset
// does not clear it.
void UniversalWeaponSaw::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                          Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponBase::InitiazileWeapon(controll, stageBase);
  if (auto touches = weaponSaw->Get<ChildToParentCollision>()) touches->AddBaseController(this);
  IsShooted = false;
  weaponSaw->GetRigidbody()->SetKind(BodyKind::Dynamic);
}

void UniversalWeaponSaw::Reset() {
  UniversalWeaponBase::Reset();
  damageMultipliers.Clear();
}

// Nothing here remembers that the blade was already found destroyed, so both calls are made again
// on each such frame and must bear repetition.
void UniversalWeaponSaw::OnFrame() {
  if (!weaponSaw->IsDestroyed()) return;
  WeaponDestroyed();
  EscapeUnlessGone();
}

void UniversalWeaponSaw::WeaponDestroyed() {
  UniversalWeaponBase::WeaponDestroyed();
  StopTowerStaySound();
}

void UniversalWeaponSaw::OnDestroyed() {
  // Cancels a throw that is still waiting out its charge time.
  shootTween.Kill();
  StopTowerStaySound();
}

// Throws at most one saw until the next InitiazileWeapon, and none while the first operator plays
// a forced animation. Damage is worked out here and handed over as plain numbers, so multipliers
// that change after the launch do not alter what was passed.
void UniversalWeaponSaw::Shoot() {
  if (IsShooted || (FirstOperator() && FirstOperator()->IsPlayingForcedAnim())) return;
  auto taken = projectileControll->GetSpecialProjectileFromAiPool(weaponName, ProjectileType::SawEnemy);
  Ref<Projectile::SawSimpleProjectile> saw = dynamic_cast<Projectile::SawSimpleProjectile*>(taken.Get());
  // IsShooted is set only below this point, so an unsuccessful request does not use up the single
  // throw.
  if (!saw) return Dev::Logger::LogError("There is no saw to throw for " + weaponName, object);

  IsShooted = true;
  saw->isInvertRotation = true;
  saw->SpawnProjectileAtCatapult(GameSide::AI, transform, sawScaleFactor);
  // Must follow the spawn call, which is given the module's own transform; this moves the saw to
  // the blade.
  saw->transform.SetPosition(weaponSaw->transform.Position());
  saw->OverrideProjectileInfo(GetModifiedDamage(sawMinDamage), GetModifiedDamage(sawMaxDamage), sawChargeTime,
                              sawMaxRotationSpeed, sawHitCountToStopRotation);
  // With the default scale 2.2 and multiplier 2 the impulse is (-400, 60) * 4.4 = (-1760, 264).
  Vector2 impulse = Vector2(-400, 60) * sawScaleFactor * sawShootMultiplier;
  // The extra 0.05 lets the charge time run out first: with the default 0.05 the launch comes
  // after 0.1 seconds.
  shootTween = CallAfter(sawChargeTime + 0.05f, Clock::Real, saw, [saw, impulse] { saw->Shoot(impulse, true); });
}

// Takes the multipliers as they stand at the moment of the call. A base of 55 with an own
// multiplier of 1.5 and a host multiplier of 2 gives 165.
float UniversalWeaponSaw::GetModifiedDamage(float base) const {
  return base * damageMultipliers.Multiplier() * HostDamageMultiplier();
}

// Needs a blade that is unfrozen and spinning at 1 or more. Both entry callbacks call it before
// their IsBlunt test, so a saw without damage still breaks stones and barrels and repels debris.
void UniversalWeaponSaw::SawReaction(Collider& other) const {
  if (weaponSaw->IsFrozen() || weaponSaw->GetRigidbody()->Spin() < 1) return;

  if (auto shot = TaggedAs<Projectile::BaseProjectile>(Tags::Projectile, other)) {
    auto stone = shot->Get<Projectile::StoneProjectile>();  // those of a rain are of another class
    auto barrel = shot->Get<Projectile::AcidBarrelProjectile>();
    // Class and recorded type must both agree; a projectile of the stone class with another type
    // is left alone.
    if (stone && shot->projectileType == ProjectileType::Stone) stone->DestroyProjectile();
    if (barrel && shot->projectileType == ProjectileType::AcidBarrel) barrel->DestroyProjectile();
  }
  if (auto debris = TaggedAs<Projectile::ProjectileDebrisParticle>("DestroyedProjectilePart", other))
    debris->DebrisRopel();
}

// Each Bite method checks the tag it is meant for, so the calls can simply follow one another and
// those that don't match do nothing.
void UniversalWeaponSaw::OnDetectChildCollision2D(SceneObject&, const Contact& contact) {
  SawReaction(*contact.other);
  if (IsBlunt()) return;
  BiteTower(contact);
  BiteDefence(contact);
  BitePet(contact);
  BitePart(contact);
  if (auto limb = TaggedAs<Character::CharacterPart>(Tags::CharacterPart, *contact.other); limb && damageCharacters)
    limb->CharacterController()->CharacterHit(FirstBite(), nullptr, DamageType::Collision);
}

// stayedTower has to be set before GiveTowerDamage, which reads it. The damage is the plain
// maximum, without the sawShootMultiplier that FirstBite adds.
void UniversalWeaponSaw::BiteTower(const Contact& contact) {
  auto block = TaggedAs<Towers::TowerPart>(Tags::TowerPart, *contact.other);
  if (!block) return;
  stayedTower = block->GetAbove<Towers::Tower>();
  IsStayInTower = true;
  PlayTowerStaySound();
  GiveTowerDamage(GetModifiedDamage(sawMaxDamage));
  TryPlayDamageFx(contact);
}

// Where the bay keeps it off the walls, it eats its way in from the nearest block that stands.
void UniversalWeaponSaw::GiveTowerDamage(float damage) {
  // Stay callbacks also come through here, so the host's state and the tower are checked again on
  // every bite.
  if (IsOut() || !stayedTower) return;
  Vector2 saw = weaponSaw->transform.Position();
  Towers::Tower::Blocks reached = stayedTower->GetPartsInRadius(saw, sawStuckDamageRadius);
  // This is a copy: destroyed blocks are erased from it below, and the tower's own list must keep
  // them.
  Towers::Tower::Blocks standing = stayedTower->partsTower;
  std::erase_if(standing, [](const auto& block) { return block->IsDestroyed; });
  auto distance = [saw](const auto& block) { return Distance(saw, Vector2(block->transform.Position())); };
  // all_of is also true for an empty list, so this covers both no block in reach and only
  // destroyed ones. With radius 6 and the nearest standing block 9 away, that one block is hit. If
  // nothing stands, the list stays as it was.
  if (!standing.empty() && std::ranges::all_of(reached, [](const auto& block) { return block->IsDestroyed; }))
    reached = {*std::ranges::min_element(standing, {}, distance)};
  // Each block takes the full damage; it is not shared out among them.
  for (const auto& block : reached) block->HitValueCheck(damage, false);
}

// Remembers the defence so that OnStayChildCollision2D can go on hurting it.
void UniversalWeaponSaw::BiteDefence(const Contact& contact) {
  auto part = TaggedAs<Part::GroundDefencePart>(Tags::GroundDefence, *contact.other);
  if (!part || IsOut()) return;
  stayedDefence = part->defence;
  isStayInDefence = true;
  part->defence->DefenceHitted(FirstBite());
  TryPlayDamageFx(contact);
  // Asked after the hit, so that a defence broken by this very bite does not start the loop.
  if (!part->defence->isDestoyed) PlayTowerStaySound();
}

void UniversalWeaponSaw::BitePet(const Contact& contact) {
  auto part = TaggedAs<PetPart>("PlayerPetPart", *contact.other);
  if (!part || IsOut()) return;
  part->weaponGeneric->TakeDamage(GetModifiedDamage(sawMaxDamage));
  TryPlayDamageFx(contact);
}

// With damageCatapultParts off this gives null for everything, which turns off the first bite, the
// repeated bites and the sound handling on exit together.
Ref<WeaponPart> UniversalWeaponSaw::PartToCut(const Collider& other) const {
  return damageCatapultParts ? TaggedAs<WeaponPart>(Tags::CatapultPart, other) : nullptr;
}

void UniversalWeaponSaw::BitePart(const Contact& contact) {
  Ref<WeaponPart> part = PartToCut(*contact.other);
  if (!part || IsOut()) return;
  part->PartHit(this, FirstBite(), false, false);
  TryPlayDamageFx(contact);
  // Tested after PartHit, because a part that the bite has just destroyed leaves nothing to grind
  // on.
  if (!part->IsDestroyed()) PlayTowerStaySound();
}

// Entering a shield only sets the flag; its damage comes from the ticks in OnStayChildTrigger2D. A
// defence touched through a trigger takes the plain maximum once and is not recorded as stayed in.
void UniversalWeaponSaw::OnDetectChildTrigger2D(SceneObject&, Collider& other) {
  SawReaction(other);
  if (IsBlunt()) return;
  NoteShield(other, true);
  if (auto part = TaggedAs<Part::GroundDefencePart>(Tags::GroundDefence, other); part && !IsOut())
    part->defence->DefenceHitted(GetModifiedDamage(sawMaxDamage));
}

void UniversalWeaponSaw::NoteShield(Collider& other, bool isInside) {
  if (TaggedAs<Shield::EnergeticTowerShield>(Tags::TowerShieldSkill, other)) IsStayInShield = isInside;
}

// Adds one time step per call and starts again from zero when the period is reached, dropping the
// excess. With a period of 0.5 and a step of 0.02 it is due after about 25 calls. Since calling it
// moves the timer, it must stand last in a condition, behind the checks for a target.
bool UniversalWeaponSaw::IsTickDue(float& timer) const {
  timer += Time::step;
  if (timer < sawStuckDamagePeriod) return false;
  timer = 0;
  return true;
}

// Repeats the smaller damage while contact lasts. A frozen blade returns before the timers, which
// therefore keep their values until it thaws.
void UniversalWeaponSaw::OnStayChildCollision2D(SceneObject&, const Contact& contact) {
  if (weaponSaw->IsFrozen()) return;
  float damage = GetModifiedDamage(sawMinDamage);
  // It may have left one block while it touches the next, or lean on the weapon in the bay.
  if (auto tower = contact.other->GetAbove<Towers::Tower>(); tower && !IsStayInTower) {
    stayedTower = tower;
    IsStayInTower = true;
    PlayTowerStaySound();
  }
  // stayedTower is tested before IsTickDue, so the timer stands still while the blade is in no
  // tower.
  if (IsStayInTower && stayedTower && IsTickDue(stayTimeInTower)) GiveTowerDamage(damage);
  if (isStayInDefence && stayedDefence && IsTickDue(stayTimeInDefence)) stayedDefence->DefenceHitted(damage);
  if (Ref<WeaponPart> part = PartToCut(*contact.other); part && IsTickDue(stayTimeInCatapult))
    part->PartHit(this, damage, false, false);

  auto limb = TaggedAs<Character::CharacterPart>(Tags::CharacterPart, *contact.other);
  if (limb && damageCharacters && IsTickDue(stayTimeInCharacter))
    limb->CharacterController()->CharacterHit(damage, nullptr, DamageType::Collision);
}

void UniversalWeaponSaw::OnStayChildTrigger2D(SceneObject&, Collider& other) {
  if (weaponSaw->IsFrozen() || weaponSaw->WeaponBase()->IsDestroyed()) return;
  // The flag is tested first, so time outside a shield does not count towards the next tick.
  if (!IsStayInShield || !IsTickDue(stayTimeInShield)) return;
  if (auto shield = other.Get<Shield::EnergeticTowerShield>()) {
    shield->ShieldHit(GetModifiedDamage(sawMinDamage));
    shield->ShieldReact();
  }
}

void UniversalWeaponSaw::OnExitChildTrigger2D(SceneObject&, Collider& other) {
  if (!IsBlunt()) NoteShield(other, false);
}

// The other collider can be missing when contact ends, so it is checked before it is dereferenced.
void UniversalWeaponSaw::OnExitChildCollision2D(SceneObject&, const Contact& contact) {
  if (IsBlunt() || !contact.other) return;
  const Collider& other = *contact.other;
  // Leaving one block clears the record even if another is still touched; the next stay callback
  // then finds the tower again and restarts the sound.
  if (other.GetAbove<Towers::Tower>()) {
    stayedTower = nullptr;
    IsStayInTower = false;
    StopTowerStaySound();
  }
  if (IsOut()) return;

  // Only leaving the recorded defence clears the record; parting from a different one leaves it in
  // place.
  if (auto part = TaggedAs<Part::GroundDefencePart>(Tags::GroundDefence, other);
      part && part->defence == stayedDefence) {
    stayedDefence = nullptr;
    isStayInDefence = false;
  }
  if (other.object.HasTag(Tags::GroundDefence) || PartToCut(other)) StopTowerStaySound();
}

// Silent while the blade is frozen or destroyed or the host is gone. A name of fewer than two
// characters counts as no sound. The loop is started under this object's id, and
// StopTowerStaySound must use the same id to end it.
void UniversalWeaponSaw::PlayTowerStaySound() {
  if (weaponSaw->IsFrozen() || weaponSaw->IsDestroyed() || baseController->IsBaseWeaponDestroyed()) return;
  if (towerAttackSound.size() >= 2) SoundsManager::PlayLoop(towerAttackSound, object.Id());
}

void UniversalWeaponSaw::StopTowerStaySound() {
  if (towerAttackSound.size() >= 2) SoundsManager::StopSound(towerAttackSound, object.Id());
}

// Uses only the first contact point. The effect is turned 90 degrees back from the surface normal,
// so a normal at 90 gives an angle of 0.
void UniversalWeaponSaw::TryPlayDamageFx(const Contact& contact) const {
  if (!sawSparksFx || contact.points.empty()) return;
  const ContactPoint& point = contact.points.front();
  sawSparksFx->BuilderAutoReturned(1)
      .WithPosition(point.place)
      .GetOrCreate()
      ->transform.SetAngle(point.normal.Angle() - 90);
}

// The argument may be another part of the weapon, so it is compared by address with the blade.
void UniversalWeaponSaw::OnPartFrozen(WeaponPart& part) {
  if (&part == weaponSaw.Get()) StopTowerStaySound();
}

// Exit callbacks keep clearing the flags during a freeze, so they still tell whether the blade
// rests in something when it thaws.
void UniversalWeaponSaw::OnPartUnFrozen(WeaponPart& part) {
  if (&part == weaponSaw.Get() && (IsStayInTower || isStayInDefence)) PlayTowerStaySound();
}

// The freeze handler is called directly, so a dancing operator silences the blade just as a real
// freeze does.
void UniversalWeaponSaw::OnCharacterBeganDansing(Character::CharacterBase& character) {
  if (!IsCharacterControllWeapon(character)) return;
  HoldStill(*weaponSaw, true);
  OnPartFrozen(*weaponSaw);
}

// The blade is released before the sound is resumed, the reverse of what happened when the dance
// began.
void UniversalWeaponSaw::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  if (!IsCharacterControllWeapon(character)) return;
  HoldStill(*weaponSaw, false);
  OnPartUnFrozen(*weaponSaw);
}

}  // namespace Logic::Weapon::UniversalWeapon
