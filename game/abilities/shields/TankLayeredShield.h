#pragma once
#include <deque>

#include "game/abilities/shields/ShieldBase.h"
#include "runtime/time/Tween.h"

class ParticleSystem;
class SpriteRenderer;

namespace Logic::Shield {

struct TankLayeredShieldItem {
  Ref<Transform> LayerHolder;
  Ref<SpriteRenderer> LayerRenderer;
  RECORD(LayerHolder, LayerRenderer)
};

// The tank's dome of several skins, which is always on. Hits wear the outermost away, one skin a hit at most, and it
// slowly heals. After the last one the dome is gone for a while, and comes back whole.
class TankLayeredShield : public ShieldBase {
 public:
  Ref<SceneObject> shieldHolder;  // its own object, if its collider is to go with the dome
  Vector3 activeScale{1, 1, 1};
  std::vector<TankLayeredShieldItem> layerObjects;  // this and the next: the outermost first
  std::vector<float> layerScales{1.4f, 1.2f, 1};
  std::vector<Ref<ParticleSystem>> topLayerEffect;
  // The player's upgrade replaces these.
  int layerCount = 2;
  float layerHp = 20;
  float healthRegenPerSecond = 1;
  float shieldRechargeDuration = 5;
  FIELDS(TankLayeredShield, ShieldBase, shieldHolder, activeScale, layerObjects, layerScales, topLayerEffect,
         layerCount, layerHp, healthRegenPerSecond, shieldRechargeDuration)

  using ShieldBase::InitShield;
  void InitShield(WeaponController& weapon) override;
  void Activate(bool isPreview) override;
  void ActivateForShop() override;
  void Deactivate() override {}
  void ShieldHit(float damage) override;
  void ShieldReact() override {}

  int LayersLeft() const { return layersLeft; }
  float OuterLayerHp() const { return currentHp; }

  void OnCreated() override;

 private:
  float UpgradeValue(const std::string& key) const;
  void HideLayers();
  void SwitchDome(bool on);
  Routine BuildUp();
  Routine Regenerate();
  void ShowWear();
  void WearOutLayer();
  void CloseRanks(const TankLayeredShieldItem& wornOut);
  void Collapse();
  void SetEmission(bool on);

  bool isActive = false;
  int layersLeft = 0;
  float currentHp = 0;                                  // of the outermost
  std::deque<TankLayeredShieldItem> currentLayerQueue;  // those that are shown
  Tween rechargeTween, layerChangeTween, scaleTween;
  RoutineHandle buildingUp, regeneration;
};

}  // namespace Logic::Shield
