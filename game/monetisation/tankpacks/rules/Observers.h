#pragma once
#include <map>
#include <memory>
#include <optional>
#include <typeindex>

#include "game/monetisation/tankpacks/rules/OfferListener.h"
#include "game/ui/framework/windows/SceneType.h"
#include "runtime/object/Event.h"

namespace Logic::IAP::TankPacks::Observers {

// Notes one kind of happening for the conditions of offers to read.
class IObserver : public OfferListener {
 public:
  virtual void Initialize() = 0;
};

class IPropositionCountObserver {
 public:
  virtual ~IPropositionCountObserver() = default;
  virtual int GetPropositionsCount(const std::string& key, const std::string& subKey) const = 0;
};

// Keeps one observer of each class that some condition needs.
class Observers {
 public:
  // Raised in this order, so that triggers meet observers that are up to date.
  static inline Event<const std::string&> SceneLoadingRequestForObservers, SceneLoadingRequestForTriggers;

  template <class T>
  static T& Register() {
    std::unique_ptr<IObserver>& observer = Registered()[typeid(T)];
    if (!observer) observer = std::make_unique<T>();
    return static_cast<T&>(*observer);
  }

  template <class T>
  static T& Get() {
    auto found = Registered().find(typeid(T));
    if (found == Registered().end()) throw std::logic_error("attempt to get not registered observer");
    return static_cast<T&>(*found->second);
  }

  static std::vector<IObserver*> All();
  static void Initialize();  // once, when all conditions are built
  static void Dispose();

 private:
  static std::map<std::type_index, std::unique_ptr<IObserver>>& Registered();
  static void OnSceneLoadingRequested(const std::string& name);
};

// None for a scene that takes no queued windows, and for a name that is no scene.
std::optional<SceneType> RequestedScene(const std::string& name);

}  // namespace Logic::IAP::TankPacks::Observers
