#pragma once
#include "game/meta/progression/event/presents/GameEventPresentsModel.h"
#include "runtime/input/WorldTaps.h"
#include "runtime/object/Component.h"
#include "runtime/time/Tween.h"

class Animator;

namespace Logic::Global::GameEvents {
// A present on the event's map. A tap shows what it holds, or opens it once its level is won.
class PresentBoxOnMap : public Component, public ITappable {
 public:
  int rewardPackId = 0;
  Ref<Transform> tipsPanel;
  Vector3 tipsScale{1, 1, 1};  // when it is open
  FIELDS(PresentBoxOnMap, Component, rewardPackId, tipsPanel, tipsScale)

  void OnClickOnPresent();
  void ShowNoAccessTips(const GameEventPresentsModel::Rewards& rewards);
  void CloseNoAccessTips();

  void OnCreated() override;
  void OnStart() override { StartRoutine(WakeUp()); }
  void OnFrame() override;
  void OnTap() override;

 private:
  PresentStatus Status() const;
  Routine WakeUp();
  void Open();
  void Tease();

  Ref<Animator> animator;
  Tween opening, closing;
};
}  // namespace Logic::Global::GameEvents
