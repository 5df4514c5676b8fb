/*
 * Previews a shot with a fixed set of dots. Generate copies them from the aim effect and must run
 * first, as Show and Hide use every dot unchecked; Show then steps the flight forward and moves
 * the dots onto it.
 */
#include "game/player/launchers/AimingDots.h"

#include "game/combat/effects/EffectManager.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Physics.h"

void AimingDots::Generate(Ref<Transform> holder) {
  Ref<SceneObject> pattern = EffectManager::GetEffect(EffectManager::EffectsType::Aim);
  float scale = pattern->transform.LocalScale().x;
  for (Ref<SceneObject>& dot : dots) {
    dot = Copy(pattern, holder);
    // The scale shrinks before it is used: a pattern of 1 gives 0.95 for the first dot and 0.6 for
    // the eighth.
    dot->transform.SetLocalScale(Vector3{1, 1, 1} * (scale -= 0.05f));
    dot->SetActive(false);
  }
}

// The speed changes with whole steps only, as the solver does it: so the shot flies through the middle of every dot.
void AimingDots::Show(const Body& projectile, Vector2 impulse, int spacing) {
  constexpr int parts = Physics::velocityIterations;
  Vector2 place = projectile.transform.Position(), velocity = impulse / projectile.Mass();
  Vector2 fall = Physics::gravity * projectile.GravityScale() * Time::step;
  int part = 0;
  for (const Ref<SceneObject>& dot : dots) {
    for (int i = 0; i < spacing; i++, part++) {
      // The part count runs on across dots. With 8 parts and a spacing of 12, the first dot sees
      // changes at parts 0 and 8, the second at 16. Dividing by the drag term can't reverse the
      // flight, however strong the drag.
      if (part % parts == 0) velocity = (velocity + fall) / (1 + projectile.Drag() * Time::step);
      place += velocity * (Time::step / parts);
    }
    dot->transform.SetPosition(place);
    dot->SetActive(true);
  }
}

void AimingDots::Hide() {
  for (const Ref<SceneObject>& dot : dots) dot->SetActive(false);
}
