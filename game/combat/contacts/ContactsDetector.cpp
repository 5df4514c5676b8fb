/*
 * Turns physics contacts and area searches into calls of the typed handlers. Touches, custom
 * searches and both splash routines meet in OnColliderDetected, which takes out projectiles and
 * sends some untagged colliders on as their body; OnObjectDetected then looks the tag up in a
 * fixed table and calls the handler with the component it wants. Lost contacts take a shorter path
 * of their own, which only weapon parts pass. The splash routines spread their work over frames,
 * so a collider may be gone by the time its turn comes.
 */
#include "game/combat/contacts/ContactsDetector.h"

#include "game/abilities/defences/GroundDefencePart.h"
#include "game/abilities/pets/PetPart.h"
#include "game/abilities/pets/PetWeaponGeneric.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ICanBeExploded.h"
#include "game/combat/contacts/IWave.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/caching/PhysicsCache.h"
#include "game/level/bonuses/BaseBonus.h"
#include "game/level/bonuses/SantaPresent.h"
#include "game/level/objects/Explosive.h"
#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/props/ContactRouterToRigidbodyPart.h"
#include "game/modes/tank/obstacles/TankModeObstacleDestroyedPart.h"
#include "game/modes/tank/obstacles/TankModeObstaclePart.h"
#include "game/modes/tank/traps/TankModeTrapBase.h"
#include "game/modes/tank/traps/TankModeTrapDestroyedPart.h"
#include "game/player/tower/TowerPart.h"
#include "game/player/tower/allies/AllyProjectile.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/Log.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

// What the tag of an object promises it to be, and who is told of it.
struct ContactsDetector::Kinds {
  using Hand = void (*)(ContactsDetector&, ContactSource, SceneObject&, float);

  // T comes from the handler's signature. A plain SceneObject is passed as it is; otherwise the
  // component is looked up, and an object whose tag promises one that it lacks is passed over in
  // silence.
  template <class T>
  static void Call(void (ContactsDetector::*handler)(ContactSource, T&, float), ContactsDetector& detector,
                   ContactSource source, SceneObject& object, float distance) {
    if constexpr (std::is_same_v<T, SceneObject>)
      (detector.*handler)(source, object, distance);
    else if (Ref<T> target = object.Get<T>())
      (detector.*handler)(source, *target, distance);
  }
  // The handler's own argument says which component it wants.
  template <auto handler>
  static void To(ContactsDetector& detector, ContactSource source, SceneObject& object, float distance) {
    // The handler is a template argument, not a captured value, so each instance is a plain
    // function that fits the table's Hand type. The call through the member pointer is still
    // virtual and reaches the derived detector's override.
    Call(handler, detector, source, object, distance);
  }
  static void Bounds(ContactsDetector& detector, ContactSource source, SceneObject&, float distance) {
    detector.OnDetectGameBounds(source, distance);
  }
  // The handler gets the weaponGeneric that the part refers to, not the part; a part without one
  // is ignored.
  static void Pet(ContactsDetector& detector, ContactSource source, SceneObject& object, float distance) {
    Ref<PetPart> part = object.Get<PetPart>();
    if (part && part->weaponGeneric) detector.OnDetectPlayerPet(source, *part->weaponGeneric, distance);
  }
  static void Wave(ContactsDetector& detector, ContactSource source, SceneObject& object, float distance) {
    if (Ref<IWave> wave = object.Get<IWave>()) detector.OnDetectWaveSkill(source, wave->Skill(), distance);
  }
  // Runs the whole detection again for the body's object, so the events nest: detecting child,
  // detecting body, detected body, detected child. Without the comparison of the two objects, a
  // body that bears this tag itself would call itself without end.
  static void Parent(ContactsDetector& detector, ContactSource source, SceneObject& object, float distance) {
    Ref<Collider> collider = object.Get<Collider>();
    Ref<Body> body = collider ? collider->GetBody() : nullptr;
    if (body && &body->object != &object) detector.OnObjectDetected(source, body->object, distance);
  }

  // A tag that is absent here is no error: its object still gets both events and the test for
  // ICanBeExploded. No entry leads to OnDetectProjectile, which is called from OnColliderDetected
  // alone. Untagged objects are tried as presents, and those without that component fall through
  // in Call.
  static inline const std::unordered_map<std::string_view, Hand> byTag = {
      {"CatapultPart", &To<&ContactsDetector::OnDetectWeaponPart>},
      {"SawTeeth", &To<&ContactsDetector::OnDetectSawTeeth>},
      {"AllyWeapon", &To<&ContactsDetector::OnDetectAllyProjectile>},
      {"CharacterPart", &To<&ContactsDetector::OnDetectCharacterPart>},
      {"TowerPart", &To<&ContactsDetector::OnDetectTowerPart>},
      {"TowerWeapon", &To<&ContactsDetector::OnDetectTowerWeapon>},
      {"Shield", &To<&ContactsDetector::OnDetectShield>},
      {"BonusBird", &To<&ContactsDetector::OnDetectFlyBonus>},
      {"WaveSkill", &Wave},
      {"DestroyedCatapultPart", &To<&ContactsDetector::OnDetectDestroyedWeaponPart>},
      {"DestroyedGroundDefence", &To<&ContactsDetector::OnDetectDestroyedGroundDefence>},
      {"DestroyedProjectilePart", &To<&ContactsDetector::OnDetectDestroyedProjectilePart>},
      {"ObstaclePart", &To<&ContactsDetector::OnDetectObstaclePart>},
      {"GroundDefence", &To<&ContactsDetector::OnDetectGroundDefence>},
      {"Platform", &To<&ContactsDetector::OnDetectPlatform>},
      {"Ground", &To<&ContactsDetector::OnDetectGround>},
      {"TowerShieldSkill", &To<&ContactsDetector::OnDetectTowerShieldSkill>},
      {"Untagged", &To<&ContactsDetector::OnDetectSantaPresent>},
      {"Explosive", &To<&ContactsDetector::OnDetectExplosive>},
      {"TankModeObstaclePart", &To<&ContactsDetector::OnDetectTankModeObstaclePart>},
      {"TankTrap", &To<&ContactsDetector::OnDetectTankTrap>},
      {"TankModeObstacleDestroyedPart", &To<&ContactsDetector::OnDetectTankModeObstacleDestroyedPart>},
      {"DestroyedTankTrapPart", &To<&ContactsDetector::OnDetectTankModeTrapDestroyedPart>},
      {"GameBound", &Bounds},
      {"PlayerPetPart", &Pet},
      {"TransferContactToParent", &Parent},
  };
};

void ContactsDetector::OnContactEnter(const Contact& contact) {
  if (contact.other) OnColliderDetected(ContactSource::HitCollision, *contact.other, -1);
}

void ContactsDetector::OnContactExit(const Contact& contact) {
  if (contact.other) OnObjectContactLost(ContactSource::HitTrigger, *contact.other);
}

void ContactsDetector::OnTriggerEnter(Collider& other) {
  if (!other.UsedByEffector()) OnColliderDetected(ContactSource::HitTrigger, other, -1);
}

// The same filter as on entry, so that a collider ignored when it came in is not reported as lost.
void ContactsDetector::OnTriggerExit(Collider& other) {
  if (!other.UsedByEffector()) OnObjectContactLost(ContactSource::HitTrigger, other);
}

void ContactsDetector::OnObjectContactLost(ContactSource source, Collider& collider) {
  // The tag is tested before the component is looked up, so other objects leave at once. Derived
  // detectors add their own kinds of loss by overriding this method.
  if (!collider.object.HasTag(Tags::CatapultPart)) return;
  if (Ref<WeaponPart> part = collider.Get<WeaponPart>()) OnLostContactWeaponPart(source, *part);
}

void ContactsDetector::OnColliderDetected(ContactSource source, Collider& collider, float distance) {
  // A projectile goes straight to its handler and returns, so it raises neither event and is not
  // asked whether it can be exploded. One whose collider is used by an effector, or that lacks the
  // component, goes on as an ordinary object.
  if (collider.object.HasTag(Tags::Projectile) && !collider.UsedByEffector())
    if (auto projectile = collider.Get<Logic::Projectile::BaseProjectile>())
      return OnDetectProjectile(source, *projectile, distance);
  // Here the body stands in for the collider from the start: an untagged child with a router, on a
  // body tagged Platform, gives one OnDetectPlatform with the body's object and no events for the
  // child.
  bool isRouted = collider.object.HasTag(Tags::Untagged) &&
                  collider.Get<Logic::Global::ContactRouterToRigidbodyPart>() && collider.GetBody();
  OnObjectDetected(source, isRouted ? collider.GetBody()->object : collider.object, distance);
}

void ContactsDetector::OnObjectDetected(ContactSource source, SceneObject& contactObject, float distance) {
  ObjectDetecting(source, contactObject, distance);
  auto kind = Kinds::byTag.find(contactObject.Tag());
  if (kind != Kinds::byTag.end()) kind->second(*this, source, contactObject, distance);
  // Independent of the table, so one object can reach both its tag's handler and this one.
  if (Ref<ICanBeExploded> explosive = contactObject.Get<ICanBeExploded>())
    OnObjectWhatCanBeExploded(source, *explosive, distance);
  ObjectDetected(source, contactObject, distance);
}

// Used as the sort key of a splash. An empty reference counts as 0, so it sorts among ordinary
// things and is skipped later by the loop.
int ContactsDetector::GetOverlapDamagePriority(Ref<Collider> collider) {
  if (!collider) return 0;
  if (collider->object.HasTag(Tag_TowerShield) || collider->object.HasTag(Tag_Shield)) return -10;
  return collider->object.HasTag(Tag_CharacterPart) ? -5 : 0;
}

namespace {
// A large explosion reaches hundreds of things. This spreads them over frames: a slow phone's count for those that it
// left out, or the shot would be back in its pool before it has hurt everybody.
struct FrameBudget {
  static constexpr int most = 50;
  int budget, left = budget;

  // The test also counts the item at hand. With a budget of 3, three calls say no and the fourth
  // says yes, leaving -1; BeginFrame must follow then, or the count runs on below zero.
  bool IsUsedUp() { return left-- == 0; }
  // The 1 taken off is the item that was waiting. With a budget of 3, a frame of 1/60 s handles 4
  // items and one of 1/30 s handles 8. Call it after the wait, since it reads the length of the
  // new frame.
  void BeginFrame() { left = (budget + 1) * std::max(1, RoundToInt(Time::frame * 60)) - 1; }
};
}  // namespace

void ContactsDetector::DetectObjectsInRadius(Vector2 position, float radius, int layerMask) {
  if (!CustomObjectsInRadiusDetector) {
    // An inactive object starts no search of its own, whereas a custom detector is called either
    // way.
    if (object.IsActive()) StartRoutine(HandOverArea(position, radius));
    return;
  }
  // The custom search may call back after this detector is gone, so the callback holds a reference
  // and tests it.
  Ref<ContactsDetector> self = this;
  CustomObjectsInRadiusDetector(position, radius, layerMask,
                                [self](ContactSource source, Collider& collider, float distance) {
                                  if (self) self->OnColliderDetected(source, collider, distance);
                                });
}

Routine ContactsDetector::HandOverArea(Vector2 position, float radius) {
  PooledList borrowed = PhysicsCache::GetOrCreateCollidersList();  // it goes back however this routine ends
  std::vector<Ref<Collider>>& found = borrowed.List();
  Physics::OverlapCircle(transform.Position(), radius, {.layers = -1, .triggers = false}, found);
  // Keys of 0 come before -5 and -10, and the stable sort keeps the search's order among equals.
  std::ranges::stable_sort(found, std::greater(), &GetOverlapDamagePriority);

  // A quarter of the finds, at most 50. Forty finds give 10, so at 60 frames a second they go out
  // as 10, 11, 11 and 8. Fewer than four give 0: the first waits for the next frame, and then one
  // goes out per frame.
  FrameBudget frame{std::min(static_cast<int>(found.size()) / 4, FrameBudget::most)};
  std::vector<int> known;
  known.reserve(found.size());
  for (const Ref<Collider>& collider : found) {
    if (frame.IsUsedUp()) {
      co_await NextFrame();
      frame.BeginFrame();
    }
    // An object with several colliders is handed over once, by the first of them in the sorted
    // order. The key is the collider's own object, so two children of one body count separately.
    if (!collider || std::ranges::count(known, collider->object.Id())) continue;
    known.push_back(collider->object.Id());
    // Measured to the collider's origin, not its nearest edge, so a large thing that the circle
    // only grazes can lie farther off than the radius.
    float distance = Distance(position, Vector2(collider->transform.Position()));
    Guarded("splash", [&] { OnColliderDetected(ContactSource::Splash, *collider, distance); });
  }
}

void ContactsDetector::DetectObjectsByColliders(Collider& collider, int layerMask, int maxAmountContacts) {
  if (!object.IsActive()) return;
  // The search runs at once, within the call; only the handing over is spread over frames.
  StartRoutine(
      HandOverCovered(Physics::Overlap(collider, {.layers = layerMask, .triggers = false, .most = maxAmountContacts}),
                      std::max(maxAmountContacts / 4, FrameBudget::most)));
}

// The list is taken by value because the routine outlives its caller, and a reference would dangle
// after the first wait. Unlike HandOverArea, it does not merge colliders: an object with two of
// them is reported twice.
Routine ContactsDetector::HandOverCovered(std::vector<Ref<Collider>> found, int budget) {
  FrameBudget frame{budget};
  for (const Ref<Collider>& collider : found) {
    if (frame.IsUsedUp()) {
      co_await NextFrame();
      frame.BeginFrame();
    }
    if (!collider) continue;
    // Read anew for each collider, so a detector that moves between frames measures from where it
    // is now.
    float distance = Distance(Vector2(transform.Position()), Vector2(collider->transform.Position()));
    OnColliderDetected(ContactSource::Splash, *collider, distance);
  }
}
