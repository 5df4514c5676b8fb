/*
 * Hops a spring-legged bomb along until it meets the tower or gets no further, and then blows it
 * up. Feelers on its parts report contacts here; a footing under the spring goes to Land, which
 * sets isSpringWorking, and OnFrame throws the body up again once the spring has slowed down.
 * Touching the tower with the body, hooking on to something, landing with a frozen leg or being
 * destroyed ends in ExplodeCapsule. The explosive is cut loose before it goes off, so OnDestroyed
 * has to remove it separately.
 */
#include "game/characters/CharacterPart.h"
#include "game/core/Tags.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/spawners/IAdditionalUnit.h"
#include "game/level/objects/Explosive.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/level/props/ICollisionDetector.h"
#include "game/player/tower/Tower.h"
#include "runtime/graphics/renderers/LineRenderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/joints/SliderJoint.h"

namespace Logic::Weapon {

// A bomb on a spring that hops to the tower. Its first part is its body; frost on its second one makes a landing its
// last.
class EnemyExtraCapsule : public GroundWeaponGeneric, public IAdditionalUnit, public ICollisionDetector {
 public:
  Vector2 bounceVelocity{-10, 50};
  Ref<SliderJoint> spring;                   // on the part "spring", with the line that draws it
  Ref<Transform> stingDestinationTransform;  // where that line ends
  Vector2 spawnForceImpulse{0, -1000};
  PlaySoundSettings springSfx;
  FIELDS(EnemyExtraCapsule, GroundWeaponGeneric, bounceVelocity, spring, stingDestinationTransform, spawnForceImpulse,
         springSfx)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnSpawnedAsChild(Ref<Transform>) override {}
  void OnDetectChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnStayChildCollision2D(SceneObject& child, const Contact& contact) override;
  void OnFrame() override;
  void OnDestroyed() override;

 private:
  static constexpr JointMotor zeroMotor{0, 10000};

  static bool IsFooting(const SceneObject& other);
  static bool IsDeck(const SceneObject& other);
  bool IsHookedOn(const Contact& contact) const;
  bool IsLegFrozen() const { return weaponParts.at(1)->IsFrozen(); }
  void Land();
  void DrawSpring();
  void ExplodeCapsule();

  Ref<LineRenderer> springRenderer;
  Ref<Additional::Explosive> explosive;
  JointMotor defaultMotor;
  // Set from a landing until the next bounce, so one landing is not counted twice.
  bool isSpringWorking = false;
  // Zero stands for no landing yet.
  Vector2 lastGroundTouchPosition;
  int amountTouchGroundWithoutMoving = 0;
};

void EnemyExtraCapsule::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                         ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& feeler : GetAllBelow<ChildToParentCollision>(Inactive::Include)) feeler->AddBaseController(this);
  springRenderer = spring->Get<LineRenderer>();
  explosive = GetBelow<Additional::Explosive>(Inactive::Include);
  explosive->InitExplosive(this, ::GameSide::AI);
  // Kept before frost can swap it for zeroMotor.
  defaultMotor = spring->motor;
}

void EnemyExtraCapsule::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  explosive->ResetExplosion();
  CallAfter(0.01f, Clock::Game, this, [this] {
    for (const Ref<WeaponPart>& part : weaponParts) part->GetRigidbody()->ApplyImpulse(spawnForceImpulse);
  });
  isSpringWorking = false;
  // The last life may have ended with the spring frozen and its motor swapped.
  spring->motor = defaultMotor;
  amountTouchGroundWithoutMoving = 0;
  lastGroundTouchPosition = {};
}

void EnemyExtraCapsule::OnDetectChildCollision2D(SceneObject& child, const Contact& contact) {
  if (!contact.object) return;
  SceneObject& other = *contact.object;
  // The leg is told by its object's name. Without that name it would never land, and a tower part
  // under it would set the bomb off.
  bool isSpring = child.Name() == "spring";
  // On a weapon in the tower's bay its spring would stand for good: that is no footing.
  if (other.HasTag(Tags::TowerWeapon) || (!isSpring && (other.HasTag(Tags::TowerPart) || IsDeck(other))))
    ExplodeCapsule();
  else if (isSpring && !isSpringWorking && IsFooting(other))
    Land();
}

// Its claws hook into the end of the tower's deck, where it would hang for good.
bool EnemyExtraCapsule::IsDeck(const SceneObject& other) {
  // The tag alone is not enough: a platform that does not belong to a tower is a footing.
  return other.HasTag(Tags::Platform) && other.GetAbove<Towers::Tower>();
}

void EnemyExtraCapsule::OnStayChildCollision2D(SceneObject& child, const Contact& contact) {
  // A frozen leg does not bounce, so a lasting touch sets the bomb off.
  if ((child.Name() == "spring" && IsLegFrozen()) || IsHookedOn(contact)) ExplodeCapsule();
}

// Its feelers can catch on the player's weapon and gunner, too, and its spring can stand on them, for good.
bool EnemyExtraCapsule::IsHookedOn(const Contact& contact) const {
  // A brush in passing does not count; the body has to be all but still.
  if (!contact.object || weaponParts.front()->GetRigidbody()->Velocity().Length() >= 0.1f) return false;
  auto part = contact.object->Get<WeaponPart>();
  auto man = contact.object->Get<Character::CharacterPart>();
  return (part && part->GetWeaponSide() == ::GameSide::Player1) ||
         (man && man->GetCharacterSide() == ::GameSide::Player1);
}

bool EnemyExtraCapsule::IsFooting(const SceneObject& other) {
  constexpr const char* firm[] = {Tags::Ground,
                                  Tags::Platform,
                                  Tags::GroundDefence,
                                  Tags::TowerPart,
                                  Tags::DestroyedCatapultPart,
                                  Tags::PlayerPetDestroyedPart};
  // Either is enough, the layer or one of the tags.
  return other.Layer() == Layers::Number("Ground") ||
         std::ranges::any_of(firm, [&](auto tag) { return other.HasTag(tag); });
}

void EnemyExtraCapsule::Land() {
  isSpringWorking = true;
  SoundsManager::PlaySound(springSfx);
  // Each landing is measured against the one before. Four in a row at the same place give counts
  // of 0, 1, 2 and 3, and the fourth sets the bomb off. The count lasts for the whole life and is
  // not cleared by a longer hop.
  bool isStuck = lastGroundTouchPosition != Vector2{} && Distance(lastGroundTouchPosition, CurrentPosition()) < 3;
  if (isStuck && ++amountTouchGroundWithoutMoving > 2) ExplodeCapsule();
  lastGroundTouchPosition = CurrentPosition();
  if (IsLegFrozen()) ExplodeCapsule();
}

void EnemyExtraCapsule::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  if (isSpringWorking && !IsLegFrozen() && std::fabs(spring->Speed()) < 1) {
    // Replaces the velocity instead of adding to it, so a hard fall does not change the next hop.
    weaponParts.front()->GetRigidbody()->SetVelocity(bounceVelocity);
    isSpringWorking = false;
  }
  DrawSpring();
}

void EnemyExtraCapsule::DrawSpring() {
  if (isDestroyed) return springRenderer->object.SetActive(false);
  // The end keeps x at 0 and takes just the difference in height: with the target at 7 and the
  // line's object at 4, it lies 3 up. The renderer needs at least two points for this.
  springRenderer->points.at(1) = {0, stingDestinationTransform->Position().y - springRenderer->transform.Position().y,
                                  0};
}

void EnemyExtraCapsule::OnPartFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartFrozen(part);
  // Matched by object, since spring is a joint and not a part.
  if (&part.object == &spring->object) spring->motor = zeroMotor;
}

void EnemyExtraCapsule::OnPartUnFrozen(WeaponPart& part) {
  SimpleWeaponGeneric::OnPartUnFrozen(part);
  if (&part.object == &spring->object) spring->motor = defaultMotor;
}

void EnemyExtraCapsule::WeaponDestroyed() {
  if (isDestroyed) return;
  GroundWeaponGeneric::WeaponDestroyed();
  ExplodeCapsule();
}

void EnemyExtraCapsule::ExplodeCapsule() {
  for (const Ref<WeaponPart>& part : weaponParts)
    if (!part->IsDestroyed()) part->PartDestroyed(false);
  // Contacts, landings and destruction all lead here, but the explosive goes off once until it is
  // reset.
  if (explosive->IsExploded()) return;
  // Set loose first, so that the blast does not hang on what becomes of the wreck.
  explosive->transform.SetParent(nullptr);
  explosive->Explode(true, WeaponDataLoader::instance->GetRamDamage(CatapultName(), CatapultUpgrade()), -1);
}

void EnemyExtraCapsule::OnDestroyed() {
  // Once exploded it no longer sits below the capsule and would be left behind. It may also be
  // gone already.
  if (explosive) Destroy(Ref<SceneObject>(explosive->object));
}

}  // namespace Logic::Weapon
