/*
 * Declares the chain in which offers state their occasion, and the interface of what it yields.
 * Start with one of the static methods, add conditions in the order they should be checked, then
 * call Build. Subscribe to the event of the result first and call its Initialize after.
 */
#pragma once
#include <memory>
#include <optional>

#include "game/core/values/RangedInt.h"
#include "game/ui/framework/windows/SceneType.h"
#include "runtime/object/Event.h"

namespace Logic::IAP::TankPacks {

class IOfferPropositionKey;
namespace OffersConditions {
class ICondition;
class IOfferTrigger;
}  // namespace OffersConditions

// A trigger with its conditions: raises its event when the one fires and the others all hold.
class IOfferConditions {
 public:
  // Carries the scene the trigger reported, or none; ScheduleWindowOffers drops an offer that
  // comes without a scene.
  Event<std::optional<SceneType>> CheckConditionsTriggered;

  virtual ~IOfferConditions() = default;
  virtual void Initialize() = 0;
};

// Spells out when an offer is due:
//   ConditionsBuilder::WhenStartLevel().IfLastKilledByBoss().IfRestartLevelRequested().Build()
class ConditionsBuilder {
 public:
  using Trigger = std::shared_ptr<OffersConditions::IOfferTrigger>;
  using Condition = std::shared_ptr<OffersConditions::ICondition>;
  using Counter = std::shared_ptr<IOfferPropositionKey>;

  // Chains must begin here or with one of the three below: a builder made by default has a null
  // trigger, which the built object would dereference.
  static ConditionsBuilder Builder(Trigger activationTrigger);
  static ConditionsBuilder WhenStartLevel();
  static ConditionsBuilder WhenSceneLoadingRequested(SceneType scene);
  static ConditionsBuilder WhenAnySceneButLoadingRequested(SceneType scene);

  // Conditions add up: a second call narrows the offer further and replaces nothing.
  ConditionsBuilder& With(Condition condition);
  ConditionsBuilder& IfLastLevelWin(const std::vector<int>& levelIndex);
  ConditionsBuilder& IfLastLevelLost(const std::vector<int>& levelIndex);
  ConditionsBuilder& IfLastKilledByBoss();
  ConditionsBuilder& IfRestartLevelRequested();
  ConditionsBuilder& IfLostPerSessionInRange(RangedInt range);
  ConditionsBuilder& IfSceneLoadingRequestedRightAfterLevelCompleted(std::optional<SceneType> scene);
  ConditionsBuilder& WithTotalPropositionsCountInRange(RangedInt range, Counter keysCounter);
  ConditionsBuilder& WithOneSessionPropositionsCountInRange(RangedInt range, Counter keysCounter);

  std::shared_ptr<IOfferConditions> Build() const;

 private:
  // Defined in the source file, so users see no more than IOfferConditions.
  class Conditions;

  Trigger activationTrigger;
  std::vector<Condition> conditions;
};

}  // namespace Logic::IAP::TankPacks
