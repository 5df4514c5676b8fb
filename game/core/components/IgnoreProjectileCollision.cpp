#include "game/core/components/IgnoreProjectileCollision.h"

#include "game/core/Tags.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

void IgnoreProjectileCollision::OnCreated() { colliders = GetAll<Collider>(); }
void IgnoreProjectileCollision::OnContactEnter(const Contact& contact) { IgnoreIfProjectile(*contact.object); }
void IgnoreProjectileCollision::OnTriggerEnter(Collider& other) { IgnoreIfProjectile(other.object); }

void IgnoreProjectileCollision::IgnoreIfProjectile(SceneObject& other) {
  if (!other.HasTag(Tags::Projectile)) return;
  for (const Ref<Collider>& theirs : other.GetAll<Collider>())
    for (const Ref<Collider>& own : colliders)
      if (own) own->Ignore(*theirs);
}
