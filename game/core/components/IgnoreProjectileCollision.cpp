/*
 * On a touch, by contact or by trigger, makes this object's colliders ignore all those of the
 * projectile.
 */
#include "game/core/Tags.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

// Lets a projectile through once it has touched this object.
class IgnoreProjectileCollision : public Component {
 public:
  FIELDS(IgnoreProjectileCollision, Component)

  void OnCreated() override;
  void OnContactEnter(const Contact& contact) override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void IgnoreIfProjectile(SceneObject& other);

  // An entry can be empty by the time of a touch, hence the test before its use.
  std::vector<Ref<Collider>> colliders;
};

// Taken once, so colliders that the object gains later are not covered.
void IgnoreProjectileCollision::OnCreated() { colliders = GetAll<Collider>(); }
void IgnoreProjectileCollision::OnContactEnter(const Contact& contact) { IgnoreIfProjectile(*contact.object); }
void IgnoreProjectileCollision::OnTriggerEnter(Collider& other) { IgnoreIfProjectile(other.object); }

void IgnoreProjectileCollision::IgnoreIfProjectile(SceneObject& other) {
  if (!other.HasTag(Tags::Projectile)) return;
  // Ignore works on one pair: two colliders of theirs and three own take six calls.
  for (const Ref<Collider>& theirs : other.GetAll<Collider>())
    for (const Ref<Collider>& own : colliders)
      if (own) own->Ignore(*theirs);
}
