#pragma once
#include "runtime/object/Component.h"

class Image;
class Text;

// One row of the window of tasks.
class UIPlayerTaskItem : public Component {
 public:
  Ref<Image> progressBarImage;
  Ref<Text> taskDescriptionText, taskProgressText;
  Ref<SceneObject> mark;
  FIELDS(UIPlayerTaskItem, Component, progressBarImage, taskDescriptionText, taskProgressText, mark)

  bool isTaskDone = false;

  void SetTask(int index);  // without such a task it stays as it is
};
