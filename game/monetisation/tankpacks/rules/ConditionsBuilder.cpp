/*
 * Assembles a trigger and a list of conditions into one object that raises an event when an offer
 * is due. A static method starts the chain with the trigger, each further call appends a
 * condition, and Build hands both to the private Conditions class. After Initialize, each firing
 * of the trigger has the conditions checked, and the scene it carried is passed on if they all
 * hold.
 */
#include "game/monetisation/tankpacks/rules/ConditionsBuilder.h"

#include "game/monetisation/tankpacks/rules/OfferTriggers.h"
#include "game/monetisation/tankpacks/rules/OffersConditions.h"

namespace Logic::IAP::TankPacks {

class ConditionsBuilder::Conditions : public IOfferConditions {
 public:
  Conditions(Trigger activationTrigger, std::vector<Condition> conditions)
      : activationTrigger(std::move(activationTrigger)), conditions(std::move(conditions)) {}
  // The trigger is held by shared pointer and may outlive this object, so the subscription has to
  // go, or a later firing would call into freed memory.
  ~Conditions() override { activationTrigger->Triggered.Remove(this, &Conditions::CheckConditions); }

  void Initialize() override {
    // The trigger is started before the subscription is made, so anything it raised while starting
    // would not be checked.
    activationTrigger->Initialize();
    activationTrigger->Triggered.Add(this, &Conditions::CheckConditions);
  }

 private:
  void CheckConditions(std::optional<SceneType> scene) {
    if (IsMatches()) CheckConditionsTriggered(scene);
  }
  // Stops at the first condition that fails. With no conditions at all it holds, and each firing
  // is passed on.
  bool IsMatches() const { return std::ranges::all_of(conditions, &OffersConditions::ICondition::IsMatches); }

  Trigger activationTrigger;
  std::vector<Condition> conditions;
};

ConditionsBuilder ConditionsBuilder::Builder(Trigger activationTrigger) {
  ConditionsBuilder builder;
  builder.activationTrigger = std::move(activationTrigger);
  return builder;
}

ConditionsBuilder ConditionsBuilder::WhenStartLevel() {
  return Builder(std::make_shared<OffersConditions::InStartOfLevel>());
}

ConditionsBuilder ConditionsBuilder::WhenSceneLoadingRequested(SceneType scene) {
  return Builder(std::make_shared<OffersConditions::SceneLoadingRequestedTrigger>(scene, false));
}

ConditionsBuilder ConditionsBuilder::WhenAnySceneButLoadingRequested(SceneType scene) {
  // The same trigger class as above with its flag turned round: here the scene named is the one
  // that must not be asked for.
  return Builder(std::make_shared<OffersConditions::SceneLoadingRequestedTrigger>(scene, true));
}

ConditionsBuilder& ConditionsBuilder::With(Condition condition) {
  conditions.push_back(std::move(condition));
  // Returns a reference to the builder itself, which in a chain is a temporary. Finish with Build
  // in the same statement; a reference kept beyond it would dangle.
  return *this;
}

ConditionsBuilder& ConditionsBuilder::IfLastLevelWin(const std::vector<int>& levelIndex) {
  // The flag picks the outcome: true asks for a win, false in the next method for a loss.
  return With(std::make_shared<OffersConditions::LastLevelCompleted>(true, levelIndex));
}

ConditionsBuilder& ConditionsBuilder::IfLastLevelLost(const std::vector<int>& levelIndex) {
  return With(std::make_shared<OffersConditions::LastLevelCompleted>(false, levelIndex));
}

ConditionsBuilder& ConditionsBuilder::IfLastKilledByBoss() {
  return With(std::make_shared<OffersConditions::PlayerKilledByBoss>());
}

ConditionsBuilder& ConditionsBuilder::IfRestartLevelRequested() {
  return With(std::make_shared<OffersConditions::RestartRequested>());
}

ConditionsBuilder& ConditionsBuilder::IfLostPerSessionInRange(RangedInt range) {
  return With(std::make_shared<OffersConditions::LevelLostCountInRange>(range));
}

ConditionsBuilder& ConditionsBuilder::IfSceneLoadingRequestedRightAfterLevelCompleted(std::optional<SceneType> scene) {
  return With(std::make_shared<OffersConditions::SceneLoadingRequestedRightAfterLevelCompleted>(scene));
}

ConditionsBuilder& ConditionsBuilder::WithTotalPropositionsCountInRange(RangedInt range, Counter keysCounter) {
  return With(std::make_shared<OffersConditions::TotalPropositionCountInRange>(range, std::move(keysCounter)));
}

ConditionsBuilder& ConditionsBuilder::WithOneSessionPropositionsCountInRange(RangedInt range, Counter keysCounter) {
  return With(std::make_shared<OffersConditions::OneSessionPropositionCountInRange>(range, std::move(keysCounter)));
}

std::shared_ptr<IOfferConditions> ConditionsBuilder::Build() const {
  // Copies the pointers, not what they point to, so two results built from one builder share their
  // trigger and conditions.
  return std::make_shared<Conditions>(activationTrigger, conditions);
}

}  // namespace Logic::IAP::TankPacks
