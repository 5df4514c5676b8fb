/*
 * Shoots three particles at a wall and has a Witness on either side write down what it is told.
 * Names are appended, so a second call would show up as a repeated name.
 */
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "tests/physics/PhysicsTest.h"

namespace ParticleHitTests {
class Witness : public Component {
 public:
  FIELDS(Witness, Component)
  void OnParticleHit(SceneObject& other) override {
    heard += other.Name();
    // Only the object with the particle system can look up hits; the wall's list stays empty.
    if (Ref<ParticleSystem> own = Get<ParticleSystem>()) hits = own->HitsOn(other);
  }
  std::string heard;
  std::vector<RayHit> hits;
};

using ParticleHits = PhysicsTest;

TEST_F(ParticleHits, AreToldToBothOnceAFrameWithPointAndNormal) {
  Witness& roof = MakeWall("Roof", {0, 5}, {4, 0.2f}).object.Add<Witness>();
  ParticleSystem& drops = Make("Drops", {1, 0}).Add<ParticleSystem>();
  Witness& source = drops.object.Add<Witness>();
  drops.rate = 0;
  drops.speed = {70, 70};
  drops.hitLayers = {-1};
  drops.Emit(3);
  Step(10);
  EXPECT_EQ(roof.heard, "Drops");
  EXPECT_EQ(source.heard, "Roof");
  ASSERT_EQ(source.hits.size(), 3u);
  // The wall is 0.2 thick around y = 5, so its underside is at 4.9, with a normal pointing down.
  EXPECT_LT(Distance(source.hits[0].place, Vector2{1, 4.9f}), 0.01f);
  EXPECT_EQ(source.hits[0].normal, (Vector2{0, -1}));
  EXPECT_TRUE(drops.Particles().empty());
}
}  // namespace ParticleHitTests
