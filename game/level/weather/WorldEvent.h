#pragma once
#include "runtime/object/SceneObject.h"

class LevelData;

namespace Logic::Global::WorldEvents {

// Something that befalls a whole level. Once it has been given the level, it runs by itself.
class WorldEvent : public Component {
 public:
  bool debugEnabled = false;
  FIELDS(WorldEvent, Component, debugEnabled)

  virtual void InitializeInLevel(Ref<LevelData> data) = 0;
  virtual void StartEvent() = 0;
  virtual void ForceStopEvent() = 0;

  bool EventActive() const { return eventActive; }
  bool DebugEnabled() const { return debugEnabled; }

 protected:
  Ref<LevelData> currentLevelData;  // only of a level that has the event
  bool eventActive = false;
};

}  // namespace Logic::Global::WorldEvents
