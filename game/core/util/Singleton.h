#pragma once
#include "runtime/object/Scene.h"

// The base of what exists once and lives for the whole run:
//   class WeatherManager : public Singleton<WeatherManager> { FIELDS(WeatherManager, Singleton, ...)
//   WeatherManager::instance->SetWeather(...)
// The first one stays when its scene goes; later ones remove themselves.
template <class T>
class Singleton : public Component {
 public:
  static inline Ref<T> instance;

  // Made when no scene has brought one.
  static T& Instance() {
    if (!instance) SceneObject::Create(TypeName<T>()).template Add<T>();
    return *instance;
  }

  void OnCreated() final {
    if (instance) return Destroy(Ref<Component>(this));
    instance = static_cast<T*>(this);
    Scenes::Keep(object);
    Initialize();
  }

 protected:
  // In place of OnCreated, for the one that stays.
  virtual void Initialize() {}
};
