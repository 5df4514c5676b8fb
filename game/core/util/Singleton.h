#pragma once
#include "runtime/object/Scene.h"

// The base of what exists once and lives for the whole run:
//   class WeatherManager : public Singleton<WeatherManager> { FIELDS(WeatherManager, Singleton, ...)
//   WeatherManager::instance->...    empty until a scene has brought one
//   WeatherManager::Instance()....   made when no scene has
// The first one stays when its scene goes; later ones remove themselves.
template <class T>
class Singleton : public Component {
 public:
  static inline Ref<T> instance;

  static T& Instance() { return InternalInstance(); }

  void OnCreated() override {
    if (instance && instance.Get() != this) return Destroy(Ref<Component>(this));
    TakeOffice();
  }

 protected:
  // Whoever is created before it in the same scene gets the scene's own, not a second one.
  static T& InternalInstance() {
    if (instance) return *instance;
    Ref<T> found = FindAny<T>();
    if (!found) found = SceneObject::Create(TypeName<T>()).template Add<T>();
    static_cast<Singleton&>(*found).TakeOffice();
    return *instance;
  }

  // In place of OnCreated, once, for the one that stays.
  virtual void Initialize() {}

 private:
  void TakeOffice() {
    if (std::exchange(isInOffice, true)) return;
    instance = static_cast<T*>(this);
    Scenes::Keep(object);
    Initialize();
  }

  bool isInOffice = false;
};
