#include "game/combat/debris/DebrisParticle.h"

#include "game/level/props/ObjectDisabler.h"
#include "runtime/object/Layers.h"

void DebrisParticle::InitParticle() {
  relatedDisabler = View::ObjectDisabler::Of(object);
  initialParent = transform.Parent();
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  initialScale = transform.LocalScale();
  object.SetActive(false);
}

bool DebrisParticle::Show(const std::string& layer) {
  if (isShown) return false;
  isShown = true;
  relatedDisabler->DisableClearing();
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  transform.SetLocalScale(initialScale);
  transform.SetParent(nullptr);
  object.SetLayer(Layers::Number(layer));
  object.SetActive(true);
  return true;
}

void DebrisParticle::ForceDeactivate() {
  isShown = false;
  relatedDisabler->DisableClearing();
  transform.SetParent(initialParent);
  object.SetActive(false);
}
