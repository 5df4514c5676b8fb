#pragma once
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/math/Random.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Physics.h"

class Sprite;
class SpriteRenderer;

// A value between two, drawn anew for each particle.
struct Spread {
  float from = 0, to = 0;
  RECORD(from, to)
};

ENUM(EmitterShape, Point, Circle, Box, Cone, Outline)

// Smoke, sparks, splinters, coins. Each particle is a small sprite with a life of its own.
class ParticleSystem : public Renderer {
 public:
  struct Burst {
    float time = 0;
    int count = 10;
    int cycles = 1;  // how often it comes, so many seconds apart
    float interval = 0.01f;
    RECORD(time, count, cycles, interval)
  };
  struct Particle {
    Vector3 place, velocity;
    float angle, spin, size, age, life;
    Color color;
    int picture;
  };

  bool playsByItself = true;  // at every activation
  bool loops = true;
  bool prewarm = false;  // a loop begins as if it had run for a round
  bool emitting = true;  // off, its time goes on but only Emit makes particles
  bool inWorld = true;   // particles stay where they are when the object moves
  float rides = 0;       // share of the object's way that those in the world go along all the same, unturned
  bool realTime = false;
  float pace = 1;      // how fast its time goes
  float duration = 1;  // of one round, in seconds
  float delay = 0;
  float rate = 10;            // particles a second
  float rateByWay = 0;        // particles a unit that the object moves
  std::vector<Burst> bursts;  // in each round
  int most = 1000;            // alive at once

  EmitterShape shape = EmitterShape::Point;
  Vector2 shapeSize{1, 1};            // radius in x; width and height of a box; opening angle of a cone in y
  Ref<SpriteRenderer> shapeRenderer;  // whose outline is the shape
  float heading = 90;                 // in degrees from the object's x axis: where all shapes but the circle shoot
  Spread life{1, 1};
  Spread speed{1, 1};  // along the heading, or away from a circle's middle
  Vector2 stretch;     // other than 0: a particle's width and height are its size times these, whatever its picture's
  Spread startSize{1, 1};            // of the longer side, in units
  Spread startAngle, spin;           // degrees, degrees a second
  float gravity = 0;                 // units a second squared, downwards
  float drag = 0;                    // share of the speed lost in a second
  std::vector<Color> colors;         // over the life, evenly
  std::vector<float> sizes;          // over the life, evenly, times the start size
  std::vector<Ref<Sprite>> sprites;  // one of them each; without any, round dots

  // Particles hit the solid colliders of these layers. Both objects get OnParticleHit, once a frame.
  LayerMask hitLayers;
  float hitRadius = 0;  // above 0 they are also hit by what comes so near, as those that hover must be
  float bounce = 0;     // share of its speed that a particle is thrown back with
  float lifeLoss = 1;   // share of its whole life that a hit costs
  FIELDS(ParticleSystem, Renderer, playsByItself, loops, prewarm, emitting, inWorld, rides, realTime, pace, duration,
         delay, rate, rateByWay, bursts, most, shape, shapeSize, shapeRenderer, heading, life, speed, stretch,
         startSize, startAngle, spin, gravity, drag, colors, sizes, sprites, hitLayers, hitRadius, bounce, lifeLoss)

  void Play();
  void Pause();
  void Stop();  // the living ones live on
  void Clear();
  void Emit(int count);
  OPERATIONS(Renderer, Play, Pause, Stop, Clear, Emit)

  bool IsPlaying() const { return playing; }
  bool IsAlive() const { return playing || !particles.empty(); }
  std::vector<Particle>& Particles() {
    return particles;
  }  // readable and writable; places are those of the world or the object

  // Those of this frame, with point and normal: for whoever hears OnParticleHit.
  std::vector<RayHit> HitsOn(const SceneObject& other) const;

  Rect Bounds() const override;
  void Draw(DrawList& list) const override;
  void Prepare(DrawList& list) const override;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnLateFrame() override;
  bool Follow() override;

 private:
  Vector2 PlaceOnOutline();
  void EmitDue(float seconds);
  int BurstsBetween(float after, float upTo) const;
  float FrameSeconds() const { return paused ? 0 : (realTime ? Time::realFrame : Time::frame) * pace; }
  Vector3 VelocityAfter(float seconds, const Particle& particle) const;
  void Age(float seconds);
  void HitWhatIsAhead(Particle& particle, float seconds);
  void HitWhatIsNear(Particle& particle);
  void TellHits();
  std::vector<RayHit> hits;
  std::vector<Particle> particles;
  Random random;  // its own: what is only seen must not change what happens
  bool playing = false, paused = false;
  float time = 0, owed = 0;
  Vector3 lastPlace;
};
