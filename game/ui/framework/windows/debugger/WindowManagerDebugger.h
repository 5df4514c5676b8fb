/*
 * Declares a component with a lister for the active windows, one for the current queue and one for
 * the schedule, each with a changed flag of its own, so that one list can be marked as out of date
 * without the other two.
 */
#pragma once
#include "game/ui/framework/windows/debugger/WindowHandlerPresenter.h"

namespace UIWindowManager::IngameDebug {

// Shows developers which windows are open, queued and scheduled. Its template is UI/WindowManagerDebugger.
class WindowManagerDebugger : public Component {
 public:
  Ref<WindowHandlerPresenter> rowTemplate;
  Ref<SheduledWindowHandlerPresenter> scheduleRowTemplate;
  Ref<Transform> activeWindowsParent, currentQuqueParent, scheduleParent;
  Ref<WindowHandlerPresenter> topmostWindow;
  Ref<Text> motions;
  float timerDuration = 1;
  FIELDS(WindowManagerDebugger, Component, rowTemplate, scheduleRowTemplate, activeWindowsParent, currentQuqueParent,
         scheduleParent, topmostWindow, motions, timerDuration)

  void OnCreated() override;
  void OnLateFrame() override;

 private:
  void ListActiveWindows();
  void ListCurrentQueue();
  void ListSchedule();
  void ShowMainFigures();
  void Empty(Transform& list) const;

  // All three start as true, so a list counts as changed before any change has been announced.
  bool activeCollectionChanged = true, currentQueueChanged = true, scheduleChanged = true;
  float timer = 0;
};

}  // namespace UIWindowManager::IngameDebug
