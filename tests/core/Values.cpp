/*
 * Checks the value types that settings are built from: ranges, fields that can be switched off,
 * and factors collected from several requesters. They need no scene and no frames.
 */
#include <gtest/gtest.h>

#include <set>

#include "game/core/values/ExtraValuesCollection.h"
#include "game/core/values/OptionalField.h"
#include "game/core/values/RangedFloat.h"
#include "game/core/values/RangedInt.h"

namespace {
TEST(Values, RangesStayInOrder) {
  EXPECT_EQ(RangedFloat(5, 2), RangedFloat(2, 5));
  EXPECT_EQ(RangedFloat(2, 5) * -1, RangedFloat(-5, -2));
  // Whole ranges divide towards zero, so -3 / 2 is -1 and 9 / 2 is 4. Dividing by zero gives an
  // empty range at 0 instead of a crash.
  EXPECT_EQ(RangedInt(-3, 9) / 2, RangedInt(-1, 4));
  EXPECT_EQ(RangedInt(3, 9) / 0, RangedInt(0, 0));
  RangedFloat range(0, 10);
  range.Clamp(8, 2);
  EXPECT_EQ(range, RangedFloat(2, 8));
  range = {-1.7f, 2.6f};
  // Cuts towards zero as well: -1.7 becomes -1 and 2.6 becomes 2.
  range.ClampToInt();
  EXPECT_EQ(range, RangedFloat(-1, 2));
}

TEST(Values, AWholeRangeReachesBothEnds) {
  std::set<int> drawn;
  for (int i = 0; i < 200; i++) drawn.insert(RangedInt(1, 3).Random());
  EXPECT_EQ(drawn, (std::set<int>{1, 2, 3}));
  EXPECT_TRUE(RangedInt::LessThan(5).Contains(4));
  EXPECT_FALSE(RangedInt::LessThan(5).Contains(5));
}

TEST(Values, ASwitchedOffValueIsKept) {
  OptionalField<int> field(5, false);
  EXPECT_EQ(field.Value(), 0);
  field.SetIsEnabled(true);
  EXPECT_EQ(field.Value(), 5);
  EXPECT_FALSE(OptionalField<Ref<Object>>(Ref<Object>()).IsEnabled());
}

int changes;
float seenMultiplier;
// Reads the multiplier from within the event, to prove the collection is up to date before it
// tells its listeners.
void OnChanged(ExtraValuesCollection& factors) {
  changes++;
  seenMultiplier = factors.Multiplier();
}

TEST(Values, FactorsOfManyRequestersMultiply) {
  changes = 0;
  ExtraValuesCollection factors;
  factors.CollectionChanged.Add(&OnChanged);
  EXPECT_EQ(factors.Multiplier(), 1);
  EXPECT_EQ(factors.Adder(), 0);
  factors.Set(1, 0.5f);
  factors.Add(2, 0.5f);
  EXPECT_EQ(seenMultiplier, 0.25f) << "a listener sees the new value";
  EXPECT_EQ(factors.Adder(), 1);
  EXPECT_THROW(factors.Add(2, 3), std::invalid_argument);
  EXPECT_FALSE(factors.Remove(3));
  EXPECT_TRUE(factors.Remove(2));
  EXPECT_EQ(factors.Multiplier(), 0.5f);
  // Set, the first Add and the Remove of 2 are told. The refused Add and the Remove of an unknown
  // requester change nothing and stay silent.
  EXPECT_EQ(changes, 3);
}
}  // namespace
