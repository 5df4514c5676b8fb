/*
 * Remembers where a piece sits in its parent, and moves it between that place and free flight.
 * InitParticle must come first, as Show relies on the disabler and the pose it stores.
 */
#include "game/combat/debris/DebrisParticle.h"

#include "game/combat/effects/FrozenLook.h"
#include "game/level/props/ObjectDisabler.h"

void DebrisParticle::InitParticle() {
  relatedDisabler = View::ObjectDisabler::Of(object);
  initialParent = transform.Parent();
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  initialScale = transform.LocalScale();
  isShown = false;
  object.SetActive(false);
}

void DebrisParticle::Show(int layer) {
  isShown = true;
  relatedDisabler->DisableClearing();
  // The stored pose is relative to the parent, so the piece joins it for a moment before it is let
  // go.
  transform.SetParent(initialParent);
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  transform.SetLocalScale(initialScale);
  transform.SetParent(nullptr);
  object.SetLayer(layer);
  object.SetActive(true);
}

void DebrisParticle::ForceDeactivate() {
  isShown = false;
  View::ObjectDisabler::Of(object)->DisableClearing();
  FrozenLook::RemoveFrom(object);
  if (initialParent) transform.SetParent(initialParent);
  object.SetActive(false);
}
