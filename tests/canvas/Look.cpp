#include <gtest/gtest.h>

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Image.h"
#include "runtime/canvas/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/Window.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

TEST(Look, Panel) {
  Scenes::MakeEmpty("Test");
  RectTransform& top = RectTransform::Create("canvas");
  top.object.Add<Canvas>();
  auto put = [&](const char* path, Transform& parent, Vector2 place, const char* text) {
    Ref<SceneObject> copy = Copy(Content::LoadTemplate(path), parent);
    if (*text) copy->GetBelow<Text>()->text = text, static_cast<RectTransform&>(copy->transform).SetPlace(place);
    return copy;
  };
  Ref<SceneObject> panel = put("Interface/Panel", top, {}, "");
  put("Interface/Ribbon", panel->transform, {0, 10}, "Victory!");
  put("Interface/Button", panel->transform, {-210, -200}, "Again");
  put("Interface/GreenButton", panel->transform, {100, -200}, "Next day");
  const char* rows[] = {"Accuracy", "Enemies", "Gold"};
  for (int i = 0; i < 3; i++) {
    RectTransform& row = RectTransform::Create("row", panel->transform);
    row.SetSize({600, 50});
    row.SetPlace({0, 30 - 58.0f * i});
    Image& image = row.object.Add<Image>();
    image.sprite = Content::Load<Sprite>("Interface/Row");
    image.style = ImageStyle::Sliced;
    RectTransform& label = RectTransform::Create("text", row);
    label.SetSize({560, 50});
    Text& text = label.object.Add<Text>();
    text.text = rows[i];
    text.style.color = {0.35f, 0.24f, 0.165f, 1};
    text.style.align = TextAlign::Left;
  }
  for (int i = 0; i < 3; i++) {
    RectTransform& star = RectTransform::Create("star", panel->transform);
    star.SetSize({130, 126});
    star.SetPlace({180.0f * (i - 1), 150});
    Image& image = star.object.Add<Image>();
    image.sprite = Content::Load<Sprite>("Interface/Stars/Full");
    image.style = ImageStyle::Filled;
    image.fillWay = FillWay::Round;
    image.fill = 0.4f + 0.3f * i;
  }
  Window::Picture("/tmp/canvas/panel.png");
  Loop::Frame(1 / 60.0f);
}
