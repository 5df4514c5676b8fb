#pragma once
#include "runtime/object/SceneObject.h"

class Canvas;
class Raycaster;

namespace GameTutorial::Targets {

// Marks something that a tutorial may point at, and lifts it above the tutorial's darkness.
class TutorialTarget : public Component {
 public:
  std::vector<std::string> targetTags;
  Ref<Transform> fingerPosition;  // none: its own place
  FIELDS(TutorialTarget, Component, targetTags, fingerPosition)

  bool HasTag(const std::string& tag) const { return std::ranges::count(targetTags, tag) > 0; }
  void AddTag(const std::string& tag) { targetTags.push_back(tag); }
  virtual Ref<Transform> FingerPosition() const { return fingerPosition ? fingerPosition : Ref(transform); }
  virtual bool CheckIndex(int /*index*/) const { return true; }

  // One that has a canvas of its own stays where that is sorted.
  void EnableHighlight(bool disableRaycaster = false);
  Routine DisableHighlight();
  void DropHighlight();  // without waiting

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  bool isLifted = false;
  Ref<Canvas> addedCanvas;
  Ref<Raycaster> addedRaycaster;
};

}  // namespace GameTutorial::Targets
