#pragma once
#include "game/level/props/ICollisionDetector.h"
#include "runtime/object/SceneObject.h"

// Hands the contacts of its collider on to those who own it.
class ChildToParentCollision : public Component {
  FIELDS(ChildToParentCollision, Component)

 public:
  // Once only, for a unit may be set up anew.
  void AddBaseController(Ref<ICollisionDetector> baseController) {
    if (std::ranges::find(baseControllers, baseController) == baseControllers.end())
      baseControllers.push_back(baseController);
  }

  void OnContactEnter(const Contact& contact) override { Tell(&ICollisionDetector::OnDetectChildCollision2D, contact); }
  void OnContactStay(const Contact& contact) override { Tell(&ICollisionDetector::OnStayChildCollision2D, contact); }
  void OnContactExit(const Contact& contact) override { Tell(&ICollisionDetector::OnExitChildCollision2D, contact); }
  void OnTriggerEnter(Collider& other) override { Tell(&ICollisionDetector::OnDetectChildTrigger2D, other); }
  void OnTriggerStay(Collider& other) override { Tell(&ICollisionDetector::OnStayChildTrigger2D, other); }
  void OnTriggerExit(Collider& other) override { Tell(&ICollisionDetector::OnExitChildTrigger2D, other); }

 private:
  // By index, for a receiver may add another.
  template <class Touch>
  void Tell(void (ICollisionDetector::*hear)(SceneObject&, Touch&), Touch& touch) {
    for (size_t i = 0; i < baseControllers.size(); i++)
      if (ICollisionDetector* receiver = baseControllers[i].Get()) (receiver->*hear)(object, touch);
  }

  std::vector<Ref<ICollisionDetector>> baseControllers;
};
