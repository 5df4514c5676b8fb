#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

class Hashtable;
class TankModeTankFacade;

// Points the way on when the boss is beaten and the tank stays where it is.
class TankModeTooltipArrow : public Component {
 public:
  Ref<SceneObject> content;
  float positionTreshold = 5;  // a way to the right that counts as driving on
  float checherRate = 0.5f;
  float inactivityDelay = 4;
  float tankEndlesTooltopDuration = 5;  // endless stages have no finish line that would hide it
  FIELDS(TankModeTooltipArrow, Component, content, positionTreshold, checherRate, inactivityDelay,
         tankEndlesTooltopDuration)

  void ShowContent();
  void HideContent();

  void OnCreated() override;
  void OnStart() override { HideContent(); }
  void OnDestroyed() override;

 private:
  void OnEnemyKilled(const Hashtable& args);
  void OnFinishCrossed(const Hashtable&) { HideContent(); }
  void Restart(Tween& timer, float seconds, void (TankModeTooltipArrow::*call)());
  void WatchTank();
  void CheckMovement();

  Tween delayer, checker, hider;
  Ref<TankModeTankFacade> tank;
  float startTankPositionX = 0;
};
