/*
 * Runs a bridge between endless stages, from its first look to its collapse. OnCreated ties the
 * detonator and the animation callbacks to this component and keeps the pieces and the back wall
 * out of play. ActivateAndWaitFirstPhase starts the animation and holds its caller until
 * OnFirstPhaseEnded clears the shared flag. Later the detonator's Exploding event leads to
 * DestroyBridge, which shuts off the gorge, lets the pieces fall and removes this component.
 */
#include "game/modes/tank/stages/EndlessStageBridge.h"

#include "game/combat/dot/TickTimer.h"
#include "game/core/components/AnimatorCallbacksAdapter.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/Logger.h"
#include "game/modes/tank/stages/EndlessStageBridgeDetonator.h"
#include "game/modes/tankworld/models/TankModeEndlessModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace {

// Each wreck draws its own delay, so they do not all vanish at once. The timer holds a Ref and
// tests it, since the wreck may be gone before the time is up.
void SwitchOffSoon(Ref<SceneObject> wreck) {
  TickTimer::StartNew(Random::Shared().Range(1.5f, 3.0f), 0, &PauseStack::GetSlowmoInverceScaler, false, {}, [wreck] {
    if (wreck) wreck->SetActive(false);
  });
}

}  // namespace

void EndlessStageBridge::OnCreated() {
  detonator->Initialize();
  detonator->Exploding.Add(this, &Self::DestroyBridge);
  for (const Ref<Body>& piece : bodies) piece->SetSimulated(false);
  backWallCollider->SetActive(false);
  callbacks->Callback.Add(this, &Self::OnFirstPhaseEnded);
  lampAnimatorCallbacks->Callback.Add(this, &Self::OnLampOut);
  // The duration must not be zero. A duration of 2 gives speed 0.5, at which a clip of one second
  // lasts two. Without an endless model the animator keeps its own speed.
  if (auto model = Logic::Global::GameMode::TankMode::TankModeManager::EndlessModeModel())
    animator->speed = 1 / model->bridgeFirstPhaseDuration;
}

void EndlessStageBridge::Initialize(const InitSettings& state, const std::vector<Ref<SceneObject>>& toDisable) {
  Log::Note("bridge inited");
  animator->Play(state.StartAnimation, 0, 0.0f);
  for (const Ref<SceneObject>& own : state.Enable) own->SetActive(true);
  // Disabling comes last, so an object named in both lists ends up switched off.
  for (const Ref<SceneObject>& other : toDisable) other->SetActive(false);
}

void EndlessStageBridge::Activate() { animator->Trigger(activationTrigger); }

// Whoever waits here runs on when the bridge is gone.
Routine EndlessStageBridge::ActivateAndWaitFirstPhase() {
  // Set before the animation is triggered, or a callback that came at once would be overwritten
  // and the wait would not end.
  isWaitingForAnimationCallback = true;
  Activate();
  // The condition is still tested after the bridge may have been destroyed, so it goes through a
  // Ref and not through this.
  Ref<EndlessStageBridge> bridge = this;
  co_await While([bridge] { return bridge && bridge->isWaitingForAnimationCallback; });
}

// Compares only the left end with the right edge of the view, so it stays true after the bridge
// has been passed.
bool EndlessStageBridge::IsVisibleOnScreen() const {
  return leftPoint->Position().x < InfoGameplayController::instance->HorizontalExtendRight();
}

// Further in, it would rise within the tank that waits here, and tip it up.
void EndlessStageBridge::ActivateBackWallCollider() {
  Vector3 place = backWallCollider->transform.Position();
  place.x = InfoGameplayController::instance->HorizontalExtendLeft() - 7;
  backWallCollider->transform.SetPosition(place);
  // Switched on only after the move, so the wall does not block anything at its old place.
  backWallCollider->SetActive(true);
}

void EndlessStageBridge::OnFirstPhaseEnded(std::string) {
  isWaitingForAnimationCallback = false;
  lampAnimator->Trigger(lampDeactivationTrigger);
  lambParticles->Stop();
}

void EndlessStageBridge::OnLampOut(std::string) { lampAnimator->SetEnabled(false); }

// The wall behind the tank moves up to the brink, where the deck ended: nobody backs into the gorge.
void EndlessStageBridge::BarGorge() {
  Transform& wall = backWallCollider->transform;
  // The distance between the two right edges. With the deck ending at 30 and the wall at 12, the
  // wall moves 18 to the right.
  float way = mainCollider->Bounds().Max().x - backWallCollider->Get<Collider>()->Bounds().Max().x;
  wall.SetPosition(wall.Position() + Vector3(way, 0));
}

void EndlessStageBridge::DestroyBridge() {
  // Reads the bounds of the deck, so it comes before the deck's collider is disabled.
  BarGorge();
  mainCollider->SetEnabled(false);
  for (const Ref<Body>& piece : bodies) {
    piece->SetSimulated(true);
    piece->SetKind(BodyKind::Dynamic);
    SwitchOffSoon(piece->object);
  }
  SwitchOffSoon(detonator->object);
  // Only the component goes. The object stays, and the timers of the pieces run on without it.
  Destroy(Ref<Component>(this));
}
