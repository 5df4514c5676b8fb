/*
 * Runs a dome whose skins are counted twice: layersLeft is the number of hits' worth of skins
 * still to wear out, while currentLayerQueue holds the pictures now shown, outermost first.
 * Activate fills both and starts the build-up and the healing. ShieldHit lowers currentHp, and a
 * spent skin goes through WearOutLayer and CloseRanks, which move the others outwards. With no
 * skin left, Collapse shrinks the dome and plans the next Activate, which works only because
 * isActive was cleared first.
 */
#include "game/abilities/shields/TankLayeredShield.h"

#include "game/core/scenes/PauseStack.h"
#include "game/data/records/abilities/ShieldData.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Shield {

namespace {
constexpr float layerChangeSeconds = 0.25f;

void HideLayer(const TankLayeredShieldItem& layer) {
  layer.LayerHolder->object.SetActive(false);
  layer.LayerHolder->SetLocalScale({});
  layer.LayerRenderer->color.a = 0;
}
}  // namespace

void TankLayeredShield::OnCreated() {
  SetEmission(false);
  HideLayers();
}

void TankLayeredShield::InitShield(WeaponController& weapon) {
  ShieldBase::InitShield(weapon);
  // The upgrade values must be in place before Activate, which copies layerCount and layerHp into
  // the running state.
  if (gameSide == GameSide::Player1 && shieldData) {
    layerCount = static_cast<int>(UpgradeValue("LAYER_COUNT"));
    layerHp = UpgradeValue("LAYER_HP");
    healthRegenPerSecond = UpgradeValue("LAYER_HP_REGEN");
    shieldRechargeDuration = UpgradeValue("RECHARGE_DURATION");
  }
  Activate(false);
}

void TankLayeredShield::ActivateForShop() {
  isActive = false;
  spawnedForShop = true;
  if (shieldData) layerCount = static_cast<int>(UpgradeValue("LAYER_COUNT"));
  Activate(false);
}

float TankLayeredShield::UpgradeValue(const std::string& key) const {
  return shieldData->GetUpgradeTarget(shieldUpgrade, key);
}

void TankLayeredShield::Activate(bool /*isPreview*/) {
  // A second call while the dome is up changes nothing, so it neither refills the skins nor starts
  // a second healing routine.
  if (std::exchange(isActive, true)) return;
  layerChangeTween.Kill();
  HideLayers();
  // With a layerCount of 5 and 3 pictures, 3 are shown but layersLeft starts at 5. CloseRanks
  // makes up the difference.
  int shown = std::clamp(layerCount, 0, static_cast<int>(layerObjects.size()));
  currentLayerQueue.assign(layerObjects.begin(), layerObjects.begin() + shown);
  layersLeft = layerCount;
  currentHp = layerHp;
  SwitchDome(true);
  buildingUp.Stop();
  buildingUp = StartRoutine(BuildUp());
  // In the shop the dome is only a picture: it doesn't heal, and nobody is told that it is up.
  if (spawnedForShop) return;
  regeneration = StartRoutine(Regenerate());
  RaiseEnabled();
}

void TankLayeredShield::HideLayers() { std::ranges::for_each(layerObjects, HideLayer); }

void TankLayeredShield::SwitchDome(bool on) {
  scaleTween.Kill();
  if (on) shieldHolder->SetActive(true);
  scaleTween = ScaleTo(shieldHolder->transform, on ? activeScale : Vector3(), 0.2f).Ease(Ease::InBack).Owner(this);
  if (on) return;
  // The holder stays active until it has shrunk, and the disabled event waits for the same moment.
  scaleTween.OnEnd([this] {
    shieldHolder->SetActive(false);
    RaiseDisabled();
  });
}

// A hit may take a layer out meanwhile, so each finds its place when its turn comes.
Routine TankLayeredShield::BuildUp() {
  // A copy, because WearOutLayer and CloseRanks can change the queue while this routine is
  // suspended.
  const std::deque<TankLayeredShieldItem> planned = currentLayerQueue;
  for (const TankLayeredShieldItem& layer : planned) {
    // The index in the queue picks the scale. If the outermost skin is worn out early, the second
    // one is now at 0 and grows to 1.4 instead of 1.2. A skin no longer in the queue is skipped.
    auto place = std::ranges::find(currentLayerQueue, layer.LayerHolder, &TankLayeredShieldItem::LayerHolder);
    if (place == currentLayerQueue.end()) continue;
    layer.LayerHolder->SetLocalScale({});
    layer.LayerHolder->object.SetActive(true);
    ScaleTo(layer.LayerHolder, layerScales.at(place - currentLayerQueue.begin()), layerChangeSeconds);
    FadeTo(layer.LayerRenderer, 1, layerChangeSeconds);
    co_await Seconds(0.15f);
  }
  // The dome may have collapsed during the build-up, and then the sparks must stay off.
  SetEmission(isActive);
}

Routine TankLayeredShield::Regenerate() {
  for (int frames = 0; isActive;) {
    if (currentHp < layerHp) {
      currentHp =
          std::min(layerHp, currentHp + PauseStack::GetSlowmoInverceScaler() * Time::frame * healthRegenPerSecond);
      // Only healing frames are counted, and the picture is refreshed on each eleventh of them.
      if (++frames % 11 == 0) ShowWear();
    }
    co_await NextFrame();
  }
}

void TankLayeredShield::ShieldHit(float damage) {
  if (spawnedForShop || !isActive) return;
  currentHp -= damage;
  ShowWear();
  if (currentHp > 0) return;
  layersLeft--;
  // Damage beyond the skin's health is dropped: a hit of 50 on a skin of 20 costs one skin, and
  // the next starts with its full 20.
  currentHp = layerHp;
  WearOutLayer();
  if (layersLeft <= 0) Collapse();
}

void TankLayeredShield::ShowWear() {
  // Half the opacity is fixed and half follows the health, so 10 of 20 gives 0.75. Damage past
  // zero can take it below 0.5, down to 0.
  if (!currentLayerQueue.empty())
    currentLayerQueue.front().LayerRenderer->color.a = Clamp01(0.5f + 0.5f * currentHp / layerHp);
}

void TankLayeredShield::WearOutLayer() {
  // Completing the fade runs CloseRanks at once, and that puts a delayed call into the same tween,
  // which is why a Kill has to follow.
  layerChangeTween.Complete();  // the one before must still be put away
  layerChangeTween.Kill();      // the sparks that this has planned
  SetEmission(false);
  if (currentLayerQueue.empty()) return;
  TankLayeredShieldItem outer = currentLayerQueue.front();
  currentLayerQueue.pop_front();
  layerChangeTween =
      FadeTo(outer.LayerRenderer, 0, layerChangeSeconds).Owner(this).OnEnd([this, outer] { CloseRanks(outer); });
}

// A dome with more layers than pictures uses the worn-out one again, as its innermost.
void TankLayeredShield::CloseRanks(const TankLayeredShieldItem& wornOut) {
  HideLayer(wornOut);
  // With 5 skins and 3 pictures, the first loss leaves 2 pictures for 4 skins, so the worn one
  // returns. Once 2 pictures stand for 2 skins, nothing is added.
  if (std::ssize(currentLayerQueue) < layersLeft) {
    currentLayerQueue.push_back(wornOut);
    wornOut.LayerHolder->object.SetActive(true);
    FadeTo(wornOut.LayerRenderer, 1, 0.2f);
  }
  for (size_t i = 0; i < currentLayerQueue.size(); i++)
    ScaleTo(currentLayerQueue[i].LayerHolder, layerScales.at(i), layerChangeSeconds);
  // The half second outlasts the resizing, so the sparks return around a dome at rest. An empty
  // queue means the last skin is gone and they stay off.
  if (!currentLayerQueue.empty()) layerChangeTween = CallAfter(0.5f, Clock::Real, this, [this] { SetEmission(true); });
}

void TankLayeredShield::Collapse() {
  isActive = false;
  SetEmission(false);
  rechargeTween.Kill();
  // The wait follows the slow-motion scaler, as the healing does.
  rechargeTween = CallAfter(shieldRechargeDuration, Clock::Game, this, [this] {
                    Activate(false);
                  }).TimeScale(&PauseStack::GetSlowmoInverceScaler);
  if (shieldControll) shieldControll->RechargeNonActiveSkill(shieldRechargeDuration);
  regeneration.Stop();
  SwitchDome(false);
}

void TankLayeredShield::SetEmission(bool on) {
  for (const Ref<ParticleSystem>& sparks : topLayerEffect) sparks->emitting = on;
}

}  // namespace Logic::Shield
