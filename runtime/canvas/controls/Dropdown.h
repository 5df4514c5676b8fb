#pragma once
#include "runtime/canvas/controls/Control.h"
#include "runtime/object/Event.h"

class Text;

// One choice of several: a click opens their list, and a click on a line of it chooses.
class Dropdown : public Control, public IClickable {
 public:
  Ref<Text> caption;
  // Inactive, and copied at each opening. The first button below it is the pattern of a line.
  Ref<SceneObject> listTemplate;
  FIELDS(Dropdown, Control, caption, listTemplate, options, value)

  Event<int> changed;

  const std::vector<std::string>& Options() const { return options; }
  void SetOptions(std::vector<std::string> newOptions);  // the value stays within them, silently
  int Value() const { return value; }
  void SetValue(int index);  // the nearest that there is
  std::optional<std::string> Chosen() const;
  void Show();
  void Hide();

  void OnCreated() override { Select(value); }
  void OnClick(const Finger& finger) override;
  void OnDisabled() override;

 protected:
  virtual Ref<SceneObject> CreateList();
  virtual void DestroyList(Ref<SceneObject> shown);

 private:
  void Select(int index);
  void FillList();

  std::vector<std::string> options;
  int value = 0;
  Ref<SceneObject> list, linePattern;
};
