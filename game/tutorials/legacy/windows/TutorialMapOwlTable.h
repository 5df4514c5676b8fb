#pragma once
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "runtime/object/SceneObject.h"

// Leads the map to the first day with an owl, and shows its sign.
class TutorialMapOwlTable : public TutorialBase {
 public:
  Ref<SceneObject> attentionTemplate;
  float attentionTemplateAngle = 0;
  FIELDS(TutorialMapOwlTable, TutorialBase, attentionTemplate, attentionTemplateAngle)

  void OnButtonClickHideWindow() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  static int FirstOwlLevel();
  static Ref<Transform> Marker();
  static void HoldMap(bool held);
  Routine ShowSign();
  void PointAt(Vector3 place) const;

  Ref<SceneObject> attentionObject;
  RoutineHandle showing;
};
