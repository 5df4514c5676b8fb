/*
 * Checks three widgets of the shop alone, without the shop around them: the brake on a scrolling
 * list, the bars that show an item's strength, and the cell of a list. Their parts are wired by
 * hand from interface templates, since no finished panel supplies them.
 */
#include "game/shop/widgets/ScrollRectVelocityControl.h"
#include "game/shop/widgets/ShopInfoSliders.h"
#include "game/shop/widgets/ShopPanelScrollCell.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "tests/ui/UiTest.h"

namespace {
class ShopWidget : public UiTest {
 protected:
  static Ref<Image> NewImage() { return Copy(Content::LoadTemplate("UI/Elements/Icon"))->Get<Image>(); }
};

TEST_F(ShopWidget, ASlowDriftIsStoppedAndAFastOneGoesOn) {
  Ref<SceneObject> list = Copy(Content::LoadTemplate("UI/Elements/List"));
  auto& brake = list->Add<ScrollRectVelocityControl>();
  brake.controlVelocity = true;
  // The limit lies between the two speeds: 30 is cut to 0, and 60 is left untouched.
  for (auto [speed, left] : {std::pair{30.0f, 0.0f}, {60, 60}}) {
    list->Get<ScrollView>()->SetVelocity({0, speed});
    brake.OnFrame();
    EXPECT_EQ(list->Get<ScrollView>()->Velocity().y, left);
  }
}

TEST_F(ShopWidget, AShieldFillsOnlyItsDefenceBarAfterAPause) {
  auto& bars = SceneObject::Create("Bars").Add<ShopInfoSliders>();
  // The filler's own object serves as the bar too, so one picture fills both places.
  bars.attackBar = (bars.attackBarFiller = NewImage())->object;
  bars.defenceBar = (bars.defenceBarFiller = NewImage())->object;
  bars.DeactivateSliders();
  bars.ActivateSliders(ShopPanelDataType::Shields);
  bars.ResetSliderValue(50);
  Wait(0.2f);
  // The bar waits before it fills: it is still empty after 0.2 seconds. At 0.7 it has arrived, and
  // a value of 50 fills half of it.
  EXPECT_EQ(bars.defenceBarFiller->fill, 0);
  Wait(0.5f);
  EXPECT_EQ(bars.defenceBarFiller->fill, 0.5f);
  EXPECT_FALSE(bars.attackBar->IsActive());
}

TEST_F(ShopWidget, APlainCellShowsItsCountOnlyWhenItIsOpen) {
  auto& cell = SceneObject::Create("Cell").Add<ShopPanelScrollCell>();
  cell.mainIcon = NewImage(), cell.lockImage = NewImage(), cell.bloomImage = NewImage();
  cell.count = Copy(Content::LoadTemplate("UI/Elements/Label"))->Get<Text>();
  auto icon = Content::Load<Sprite>("Projectiles/Bomb");
  // With -1 as the last value the cell is open and the endless count reads ∞. With 4 the lock
  // appears and the count of 3 is hidden.
  cell.SetupCellData(icon, ShopPanelScrollCell::endless, -1);
  EXPECT_EQ(cell.count->text, "∞");
  EXPECT_FALSE(cell.lockImage->IsActive());
  cell.SetupCellData(icon, 3, 4);
  EXPECT_FALSE(cell.count->IsActive());
  EXPECT_TRUE(cell.lockImage->IsActive());
}
}  // namespace
