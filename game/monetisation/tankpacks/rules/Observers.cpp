/*
 * Keeps the observers, one for each type, and passes every scene request to them and then to the
 * triggers. Register creates on first use, Initialize starts what is registered, and Dispose
 * unsubscribes and destroys.
 */
#include "game/monetisation/tankpacks/rules/Observers.h"

#include "game/core/scenes/LoadingScreen.h"

namespace Logic::IAP::TankPacks::Observers {

// Never destroyed: at the program's end the table of objects may have gone first.
std::map<std::type_index, std::unique_ptr<IObserver>>& Observers::Registered() {
  static auto& observers = *new std::map<std::type_index, std::unique_ptr<IObserver>>;
  return observers;
}

std::vector<IObserver*> Observers::All() {
  std::vector<IObserver*> all;
  // The order is that of the type keys, not of registration, so no observer may count on another
  // being started first.
  for (const auto& [type, observer] : Registered()) all.push_back(observer.get());
  return all;
}

void Observers::Initialize() {
  // An observer registered after this loop is not started by it.
  for (IObserver* observer : All()) observer->Initialize();
  LoadingScreen::SceneLoadingRequested.Add(&OnSceneLoadingRequested);
}

void Observers::Dispose() {
  LoadingScreen::SceneLoadingRequested.Remove(&OnSceneLoadingRequested);
  // Destroys the observers, so references got from Register or Get dangle from here on.
  Registered().clear();
}

void Observers::OnSceneLoadingRequested(const std::string& name) {
  SceneLoadingRequestForObservers(name);
  SceneLoadingRequestForTriggers(name);
}

std::optional<SceneType> RequestedScene(const std::string& name) {
  std::optional<SceneIndex> scene = FromText<SceneIndex>(name);
  if (scene == SceneIndex::TankModeMapScene) return SceneType("SceneTankMap", *scene);  // no other offer opens there
  // A name that is no SceneIndex gives none without being parsed.
  return scene ? SceneType::ParseFromSceneName(name) : std::nullopt;
}

}  // namespace Logic::IAP::TankPacks::Observers
