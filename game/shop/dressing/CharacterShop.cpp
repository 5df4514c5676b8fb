/*
 * Moves a stickman in and out of view as the shop's mode changes, and gives him idle animations in
 * between. OnModeChanged sets only the animator's speed and flags; hiding, showing and the
 * teleport effect are left to the operations named after the animation's events. OnStart measures
 * scale and place for that effect and then subscribes to the switcher. AnimationEnded and
 * AnimationChanged form a second cycle: one raises a random idle flag after a pause, the other
 * lowers it.
 */
#include "game/combat/effects/EffectData.h"
#include "game/combat/effects/EffectsCollection.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/time/Tween.h"

// A stickman who stands in the shop in one of its modes, and now and then finds something to do.
class CharacterShop : public Component {
 public:
  static constexpr const char* ShopTeleportTriggerIn = "teleport-in";
  static constexpr const char* ShopTeleportTriggerOut = "teleport-out";
  static constexpr const char* ShopTeleportAnimationSpeedScaler = "teleport-speed-scaler";
  static constexpr float AnimationSpeedScaler = 1.7f;

  ShopMode mode = ShopMode::Tank;
  Ref<ShopModeSwitcher> shopSwitcher;
  FIELDS(CharacterShop, Component, mode, shopSwitcher)

  void AnimationChanged();
  void AnimationEnded();
  void AnimationEvent_ShopTeleport_In_Start() { SpawnTeleportEffect(); }
  void AnimationEvent_ShopTeleport_In_End() { SetVisible(false); }
  void AnimationEvent_ShopTeleport_Out_Start();
  void AnimationEvent_ShopTeleport_Out_End() { SetVisible(true); }
  OPERATIONS(Component, AnimationChanged, AnimationEnded, AnimationEvent_ShopTeleport_In_Start,
             AnimationEvent_ShopTeleport_In_End, AnimationEvent_ShopTeleport_Out_Start,
             AnimationEvent_ShopTeleport_Out_End)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;
  void OnDestroyed() override { tween.Kill(); }

 private:
  void SetVisible(bool visible);
  void OnModeChanged(ShopMode newMode);
  void SpawnTeleportEffect();

  Ref<Animator> animator;
  std::string lastAnimationName;
  bool animatioWillChange = false;
  Tween tween;
  Vector3 defaultScale, initialLossyScale, teleportPoint;
};

void CharacterShop::OnCreated() {
  animator = Get<Animator>();
  defaultScale = transform.LocalScale();
}

void CharacterShop::OnStart() {
  // Measured once, before anything here has scaled him to nothing; the effect needs his full size
  // even while he is hidden.
  initialLossyScale = transform.WorldScale();
  Ref<Transform> body = FindDeepChildB(transform, "body");
  teleportPoint = (body ? body->Position() : transform.Position()) + Vector3{0.288f, -0.3744f, 0};
  animator->speed = 0.75f;
  // Unsubscribes from a switcher set beforehand, since the next line may replace it and OnEnabled
  // subscribes anew. Without this the handler could be added twice.
  OnDisabled();
  if (ShopManager::instance) shopSwitcher = ShopManager::instance->ModeSwitcher();
  OnEnabled();
}

void CharacterShop::OnEnabled() {
  // Before OnStart there may be no switcher yet; OnStart calls this again once it has looked for
  // one.
  if (!shopSwitcher) return;
  shopSwitcher->ShopModeChanged.Add(this, &Self::OnModeChanged);
  SetVisible(mode == ShopModeSwitcher::CurrentMode());
}

void CharacterShop::OnDisabled() {
  if (shopSwitcher) shopSwitcher->ShopModeChanged.Remove(this, &Self::OnModeChanged);
}

// Hides by scale, not by switching the object off, so the component stays enabled and keeps its
// subscription while he is out of sight.
void CharacterShop::SetVisible(bool visible) { transform.SetLocalScale(visible ? defaultScale : Vector3{}); }

void CharacterShop::OnModeChanged(ShopMode newMode) {
  animator->Set(ShopTeleportAnimationSpeedScaler, AnimationSpeedScaler);
  // Exactly one of the two flags is true, so a change of mode also withdraws the opposite request.
  animator->Set(ShopTeleportTriggerOut, newMode == mode);
  animator->Set(ShopTeleportTriggerIn, newMode != mode);
}

void CharacterShop::AnimationEvent_ShopTeleport_Out_Start() {
  // Hidden first, so that he is not seen before the effect; the matching end event brings him
  // back.
  SetVisible(false);
  SpawnTeleportEffect();
}

void CharacterShop::SpawnTeleportEffect() {
  // The lifetime shrinks by the factor that speeds up the particles: 3 / 1.7 is about 1.76
  // seconds.
  Ref<SceneObject> effect = EffectsCollection::Instance()
                                .ShopTeleport.LoadFromResources()
                                ->BuilderAutoReturned(3 / AnimationSpeedScaler)
                                .WithLossyScale(initialLossyScale)
                                .WithPosition(teleportPoint)
                                .GetOrCreate();
  for (const Ref<ParticleSystem>& particles : effect->GetAllBelow<ParticleSystem>())
    particles->pace = AnimationSpeedScaler;
  SoundsManager::PlaySound("Tesla_Detonation");
}

void CharacterShop::AnimationEnded() {
  constexpr int idles = 6;
  // The exchange sets the flag and tells whether it was set already, so further ends during the
  // pause of 6 to 10 seconds start no second timer.
  if (std::exchange(animatioWillChange, true)) return;
  tween = CallAfter(Random::Shared().Range(6.f, 10.f), Clock::Real, this, [this] {
    lastAnimationName = "Idle_" + std::to_string(Random::Shared().Range(1, idles + 1));
    animator->Set(lastAnimationName, true);
    animatioWillChange = false;
  });
}

void CharacterShop::AnimationChanged() {
  // Skipped while he is hidden, and before the first idle animation, when there is no name to
  // reset.
  if (transform.LocalScale() != Vector3{} && !lastAnimationName.empty()) animator->Set(lastAnimationName, false);
}
