/*
 * Turns what observers have noted into yes-or-no tests for offers. Constructing a condition
 * registers the observer type it reads; each IsMatches then fetches that observer by type and
 * hands it to InternalIsMatches, where the subclass compares it with limits fixed at construction.
 * The conditions keep no progress of their own, so a result can change between two calls without
 * anything being done to the condition.
 */
#pragma once
#include <algorithm>

#include "game/core/values/RangedInt.h"
#include "game/monetisation/tankpacks/offers/OfferPropositionKey.h"
#include "game/monetisation/tankpacks/rules/LevelObservers.h"
#include "game/monetisation/tankpacks/rules/PropositionObservers.h"

namespace Logic::IAP::TankPacks::OffersConditions {

// One test that an offer must pass.
class ICondition {
 public:
  virtual ~ICondition() = default;
  virtual bool IsMatches() const = 0;
};

// A test of what an observer has noted. Making one brings its observer into being.
template <class T>
class ACondition : public ICondition {
 public:
  // Done here and not at the first test: an observer that came into being only then would have
  // missed the events before it.
  ACondition() { Observers::Observers::Register<T>(); }
  bool IsMatches() const final { return InternalIsMatches(Observers::Observers::Get<T>()); }

 protected:
  // The observer comes in read-only, so a test can be repeated without disturbing what was noted.
  virtual bool InternalIsMatches(const T& observer) const = 0;
};

class LastLevelCompleted : public ACondition<Observers::LevelCompletedObserver> {
 public:
  // No levels mean any.
  LastLevelCompleted(bool win, std::vector<int> levelIndex) : win(win), levelIndex(std::move(levelIndex)) {}

 protected:
  bool InternalIsMatches(const Observers::LevelCompletedObserver& observer) const override {
    // The count serves as a yes or no. With win true and levels {3, 5}, a won level 5 matches, but
    // neither a lost 5 nor a won 4 does.
    return observer.Win == win && (levelIndex.empty() || std::ranges::count(levelIndex, observer.Level));
  }

 private:
  bool win;
  std::vector<int> levelIndex;
};

class LevelLostCountInRange : public ACondition<Observers::LevelLostPerSession> {
 public:
  explicit LevelLostCountInRange(RangedInt range) : range(range) {}

 protected:
  bool InternalIsMatches(const Observers::LevelLostPerSession& observer) const override {
    return range.Contains(observer.LostCount);
  }

 private:
  RangedInt range;
};

class PlayerKilledByBoss : public ACondition<Observers::PlayerKilledByBoss> {
 protected:
  bool InternalIsMatches(const Observers::PlayerKilledByBoss& observer) const override { return observer.IsValid; }
};

class RestartRequested : public ACondition<Observers::RestartRequested> {
 protected:
  bool InternalIsMatches(const Observers::RestartRequested& observer) const override { return observer.IsValid; }
};

class SceneLoadingRequestedRightAfterLevelCompleted
    : public ACondition<Observers::SceneLoadingRequestedRightfterLevelCompleted> {
 public:
  // No scene means any.
  explicit SceneLoadingRequestedRightAfterLevelCompleted(std::optional<SceneType> scene) : scene(scene) {}

 protected:
  bool InternalIsMatches(const Observers::SceneLoadingRequestedRightfterLevelCompleted& observer) const override {
    // IsValid comes first, so the last request has no say while the observer doesn't hold its note
    // valid. A given scene must then equal that request.
    return observer.IsValid && (!scene || scene == observer.LastRequest);
  }

 private:
  std::optional<SceneType> scene;
};

// T has to be an observer with a GetPropositionsCount that takes a key and a sub-key. The aliases
// below choose which count is meant, the lasting one or that of the session.
template <class T>
class PropositionCountInRange : public ACondition<T> {
 public:
  // The key object must not be null: every test dereferences it.
  PropositionCountInRange(RangedInt range, std::shared_ptr<IOfferPropositionKey> keysCounter)
      : range(range), keysCounter(std::move(keysCounter)) {}

 protected:
  bool InternalIsMatches(const T& observer) const override {
    // Both keys are asked for at each test and not stored, so the count follows a key object whose
    // answer changes.
    return range.Contains(observer.GetPropositionsCount(keysCounter->Key(), keysCounter->SubKey()));
  }

 private:
  RangedInt range;
  std::shared_ptr<IOfferPropositionKey> keysCounter;
};

using TotalPropositionCountInRange = PropositionCountInRange<Observers::TotalPropositionsCount>;
using OneSessionPropositionCountInRange = PropositionCountInRange<Observers::OneSessionPropositionsCount>;

}  // namespace Logic::IAP::TankPacks::OffersConditions
