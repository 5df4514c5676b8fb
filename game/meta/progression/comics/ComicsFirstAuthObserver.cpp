/*
 * While enabled, listens for two sign-in events and answers by making the UIComics on the same
 * object leave its scene, provided that the comic is the PreIntro one.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/data/records/story/ComicsData.h"
#include "game/meta/progression/comics/UIComics.h"
#include "runtime/object/Component.h"

class Hashtable;

// Ends the opening comic when a sign-in has brought a saved game or its reward.
class ComicsFirstAuthObserver : public Component {
  FIELDS(ComicsFirstAuthObserver, Component)

 public:
  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void LeaveOpening(const Hashtable&);

  Ref<UIComics> uiComics;
};

// Adding and removing both walk this list, so an event put here is also unsubscribed.
static constexpr GameEventType signInEvents[] = {GameEventType::ON_GAME_SAVE_PROGRESS_CHOISED,
                                                 GameEventType::ON_FIRST_TIME_AUTH_REWARD_RECEIVED};

void ComicsFirstAuthObserver::OnCreated() { uiComics = Get<UIComics>(); }

void ComicsFirstAuthObserver::OnEnabled() {
  for (GameEventType event : signInEvents) EventManager::AddListener(event, this, &Self::LeaveOpening);
}

void ComicsFirstAuthObserver::OnDisabled() {
  for (GameEventType event : signInEvents) EventManager::RemoveListener(event, this, &Self::LeaveOpening);
}

void ComicsFirstAuthObserver::LeaveOpening(const Hashtable&) {
  // A different comic is left running and the reference kept, so a later event is tested again.
  if (!uiComics || uiComics->CachedComics()->comicsType != ComicsStoryType::PreIntro) return;
  // The reference is emptied before the call, so the second sign-in event, even one raised during
  // the scene change, finds null and doesn't ask for another.
  std::exchange(uiComics, nullptr)->ChangeSceneOutside();
}
