/*
 * Moves one debris piece between its home below the part and the open scene. InitializeParticle
 * saves the home pose that ResetParticle restores, so it must run before the others and while the
 * piece still lies where it was laid out. ActivateParticle begins with a reset, so a piece left
 * lying from an earlier break can be used again.
 */
#include "game/level/obstacles/ObstaclePartDebrisParticle.h"

#include "game/level/obstacles/ObstaclePart.h"
#include "game/level/obstacles/ObstaclePartDebris.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

namespace Logic::Additional::Obstacle {

void ObstaclePartDebrisParticle::InitializeParticle(Ref<ObstaclePartDebris> debris) {
  baseDebris = debris;
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalRotation();
  initialParent = transform.Parent();
  relatedDisabler = View::ObjectDisabler::Of(object);
  spriteRenderer = Get<SpriteRenderer>();
  ResetParticle();
}

void ObstaclePartDebrisParticle::ActivateParticle() {
  constexpr int harmlessDebrisLayer = 14;
  ResetParticle();
  object.SetLayer(harmlessDebrisLayer);
  object.SetActive(true);
  transform.SetParent(nullptr);
  relatedDisabler->DisableClearing();
  relatedDisabler->EnableClearing(-1);
  Get<Body>()->ApplySpinImpulse(Random::Shared().Range(-20.f, 20.f));
  // Read at each break, so the piece is drawn at the depth the part has now.
  spriteRenderer->order = baseDebris->BasePart()->SpriteRenderer()->order;
  spriteRenderer->sortingLayer = baseDebris->BasePart()->SpriteRenderer()->sortingLayer;
}

void ObstaclePartDebrisParticle::ReturnToParent() { ResetParticle(); }

void ObstaclePartDebrisParticle::ResetParticle() {
  object.SetActive(false);
  // The parent comes first, since the saved pose is relative to it.
  transform.SetParent(initialParent);
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalRotation(initialRotation);
  transform.SetLocalScale({1, 1, 1});
}

}  // namespace Logic::Additional::Obstacle
