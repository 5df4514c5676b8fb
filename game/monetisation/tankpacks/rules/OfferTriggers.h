#pragma once
#include <optional>

#include "game/monetisation/tankpacks/rules/OfferListener.h"
#include "game/ui/framework/windows/SceneType.h"
#include "runtime/object/Event.h"

namespace Logic::IAP::TankPacks::OffersConditions {

// Says when the conditions of an offer are looked at, and for which scene.
class IOfferTrigger : public OfferListener {
 public:
  Event<std::optional<SceneType>> Triggered;
  virtual void Initialize() = 0;
};

// Fires on the way to one scene, or to any other.
class SceneLoadingRequestedTrigger : public IOfferTrigger {
 public:
  SceneLoadingRequestedTrigger(SceneType scene, bool notThisSceneScene)
      : scene(scene), notThisSceneScene(notThisSceneScene) {}
  void Initialize() override;

 private:
  SceneType scene;
  bool notThisSceneScene;
};

// Fires when the display of a level asks for offers.
class InStartOfLevel : public IOfferTrigger {
 public:
  void Initialize() override;
};

}  // namespace Logic::IAP::TankPacks::OffersConditions
