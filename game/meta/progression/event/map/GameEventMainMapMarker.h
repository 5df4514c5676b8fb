#pragma once
#include "game/meta/map/markers/MainMapMarker.h"

namespace Logic::Global::GameEvents {
// A level of the event on its map, and the base of other modes' markers: it wears a lock until it opens.
class GameEventMainMapMarker : public MainMapMarker {
 public:
  Ref<SceneObject> particleFire;  // of a combustible level
  FIELDS(GameEventMainMapMarker, MainMapMarker, particleFire)

  std::string TransitionToScene() const override;
  void SetPlateCardMarker() override;
  void SetBossIndicator() override {}
  void SetChestIndicator() override {}
  void CheckMarker() override;
  void EnableMarker() override {}
  void SetContents() override;
  void OnClickPlateLevel(int index) override;

  virtual bool IsLevelCombustible() const;
  virtual bool IsLevelHasDarkMode() const;
  virtual int GetLevelStatistics(int level) const;
  virtual int GetLastLevel() const;
  virtual int GetAmountLevels() const;

  void OnCreated() override;

 private:
  void SetCombustibleSprite();
  void SwitchFire(bool on);
};
}  // namespace Logic::Global::GameEvents
