#include "game/combat/contacts/ContactsDetector.h"

#include <set>

#include "game/characters/CharacterPart.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/player/tower/TowerPart.h"
#include "runtime/Log.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

using Logic::Projectile::BaseProjectile;

// What the tag of an object promises it to be, and who is told of it.
struct ContactsDetector::Kinds {
  using Hand = void (*)(ContactsDetector&, ContactSource, SceneObject&, float);

  template <class T, void (ContactsDetector::*handler)(ContactSource, T&, float)>
  static void Component(ContactsDetector& detector, ContactSource source, SceneObject& object, float distance) {
    if (Ref<T> target = object.Get<T>()) (detector.*handler)(source, *target, distance);
  }
  template <void (ContactsDetector::*handler)(ContactSource, SceneObject&, float)>
  static void Object(ContactsDetector& detector, ContactSource source, SceneObject& object, float distance) {
    (detector.*handler)(source, object, distance);
  }

  static inline const std::unordered_map<std::string_view, Hand> byTag = {
      {"CatapultPart", &Component<WeaponPart, &ContactsDetector::OnDetectWeaponPart>},
      {"CharacterPart", &Component<Logic::Character::CharacterPart, &ContactsDetector::OnDetectCharacterPart>},
      {"TowerPart", &Component<Logic::Towers::TowerPart, &ContactsDetector::OnDetectTowerPart>},
      {"DestroyedCatapultPart", &Component<WeaponDebrisParticle, &ContactsDetector::OnDetectDestroyedWeaponPart>},
      {"DestroyedProjectilePart",
       &Component<Logic::Projectile::ProjectileDebrisParticle, &ContactsDetector::OnDetectDestroyedProjectilePart>},
      {"Platform", &Object<&ContactsDetector::OnDetectPlatform>},
      {"Ground", &Object<&ContactsDetector::OnDetectGround>},
      {"GameBound", &Object<&ContactsDetector::OnDetectGameBounds>},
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

void ContactsDetector::OnTriggerExit(Collider& other) {
  if (!other.UsedByEffector()) OnObjectContactLost(ContactSource::HitTrigger, other);
}

void ContactsDetector::OnObjectContactLost(ContactSource source, Collider& collider) {
  if (!collider.object.HasTag(Tags::CatapultPart)) return;
  if (Ref<WeaponPart> part = collider.Get<WeaponPart>()) OnLostContactWeaponPart(source, *part);
}

void ContactsDetector::OnColliderDetected(ContactSource source, Collider& collider, float distance) {
  if (collider.object.HasTag(Tags::Projectile) && !collider.UsedByEffector())
    if (Ref<BaseProjectile> projectile = collider.Get<BaseProjectile>())
      return OnDetectProjectile(source, *projectile, distance);
  OnObjectDetected(source, collider.object, distance);
}

void ContactsDetector::OnObjectDetected(ContactSource source, SceneObject& contactObject, float distance) {
  auto kind = Kinds::byTag.find(contactObject.Tag());
  if (kind != Kinds::byTag.end()) kind->second(*this, source, contactObject, distance);
}

namespace {
// A splash reaches shields last, and people after the things around them.
int Turn(const Ref<Collider>& collider) {
  const SceneObject& object = collider->object;
  if (object.HasTag(Tags::Shield) || object.HasTag(Tags::TowerShieldSkill)) return 2;
  return object.HasTag(Tags::CharacterPart) ? 1 : 0;
}
}  // namespace

void ContactsDetector::DetectObjectsInRadius(Vector2 position, float radius) {
  if (!object.IsActive()) return;
  std::vector<Ref<Collider>> found =
      Physics::OverlapCircle(transform.Position(), radius, {.layers = -1, .triggers = false});
  std::stable_sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return Turn(a) < Turn(b); });
  StartRoutine(HandOver(std::move(found), position));
}

// A large explosion reaches hundreds of things: a quarter of them in each frame, and 50 at most.
Routine ContactsDetector::HandOver(std::vector<Ref<Collider>> found, Vector2 position) {
  size_t budget = std::min<size_t>(found.size() / 4, 50);
  size_t handled = 0;
  std::set<int> known;
  for (const Ref<Collider>& collider : found) {
    if (handled == budget) {
      handled = 0;
      co_await NextFrame();
    } else {
      handled++;
    }
    if (!collider || !known.insert(collider->object.Id()).second) continue;
    float distance = Distance(position, Vector2(collider->transform.Position()));
    Guarded("splash", [&] { OnColliderDetected(ContactSource::Splash, *collider, distance); });
  }
}
