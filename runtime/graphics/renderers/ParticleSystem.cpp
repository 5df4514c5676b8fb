/*
 * Emits particles, moves them, lets them hit colliders and draws them. Play starts the clock;
 * Follow then ages the living ones and emits those that are due, and OnLateFrame looks along the
 * way of the next step for things to hit. These steps share the list of particles, while time,
 * owed and lastPlace carry the rest of one frame into the next. Places are in the world or of the
 * object, as inWorld says, so code that needs the other kind converts them.
 */
#include "runtime/graphics/renderers/ParticleSystem.h"

#include "runtime/Log.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/Collider.h"

namespace {
constexpr float justBefore = -1e-4f;  // so that a burst at 0 is still to come

// What each particle is without a sprite: a plain round dot.
Texture* RoundDot() {
  static Texture* dot = [] {
    constexpr int size = 64;
    std::vector<uint8_t> pixels;
    for (int y = 0; y < size; y++)
      for (int x = 0; x < size; x++) {
        float distance = std::hypot(static_cast<float>(x) + 0.5f - size / 2, static_cast<float>(y) + 0.5f - size / 2);
        // Full up to 30 pixels from the middle, nothing from 31 on, and in between a soft edge:
        // 30.5 gives 127. All four channels fade together.
        pixels.insert(pixels.end(), 4, static_cast<uint8_t>(255 * Clamp01(size / 2 - 1 - distance)));
      }
    return new Texture(size, size, std::move(pixels));
  }();
  return dot;
}

// Spreads the values evenly over a share of 0 to 1. Of three values, 0.75 gives place 1.5, halfway
// between the second and the third. A share of 1, or a single value, gives the last one.
template <class T>
T Over(const std::vector<T>& values, float share, T otherwise) {
  if (values.empty()) return otherwise;
  float place = share * static_cast<float>(values.size() - 1);
  auto index = static_cast<size_t>(place);
  return index + 1 < values.size() ? Lerp(values[index], values[index + 1], place - static_cast<float>(index))
                                   : values.back();
}
}  // namespace

void ParticleSystem::OnEnabled() {
  Renderer::OnEnabled();
  random.Seed(static_cast<uint64_t>(Id()) * 7919 + static_cast<uint64_t>(Time::frames));  // or all of a kind look alike
  lastPlace = transform.Position();
  if (playsByItself) Play();
}
void ParticleSystem::OnDisabled() {
  Renderer::OnDisabled();
  Stop();
  Clear();
}

void ParticleSystem::Play() {
  paused = false;
  // When it plays already, this only ends a pause; the clock runs on.
  if (std::exchange(playing, true)) return;
  // A delay puts the clock below 0, and EmitDue emits nothing until it gets there.
  time = justBefore - delay, owed = 0;
  if (!prewarm || !loops) return;
  // One whole duration is played through in advance. At a rate of 10 for 5 seconds that takes 50
  // steps of 0.1 seconds, about one particle each.
  int stretches = std::clamp(static_cast<int>(rate * duration), 20, 200);  // or a stream would begin in lumps
  lastPlace = transform.Position();
  for (int i = 0; i < stretches; i++) {
    Age(duration / stretches);
    EmitDue(duration / stretches);
  }
}
void ParticleSystem::Pause() { paused = true; }
// Living particles go on and die of age, for Follow ages them whether it plays or not. Clear
// removes them at once.
void ParticleSystem::Stop() { playing = paused = false; }
void ParticleSystem::Clear() { particles.clear(); }

bool ParticleSystem::Follow() {
  float seconds = FrameSeconds();
  if (seconds <= 0) return true;
  if (inWorld && rides > 0)
    for (Particle& particle : particles) particle.place += (transform.Position() - lastPlace) * rides;
  // Before emitting, so that new particles are first seen where they were born.
  Age(seconds);
  if (playing) EmitDue(seconds);
  // Last, for both the riding along and the rate by way measure from where the object stood a
  // frame ago.
  lastPlace = transform.Position();
  return true;
}

int ParticleSystem::BurstsBetween(float after, float upTo) const {
  int count = 0;
  for (const Burst& burst : bursts)
    for (int cycle = 0; cycle < burst.cycles; cycle++) {
      float time = burst.time + static_cast<float>(cycle) * burst.interval;
      // The start is left out and the end belongs to it, so frames that follow each other count a
      // burst on their border once.
      if (time > after && time <= upTo) count += burst.count;
    }
  return count;
}

void ParticleSystem::EmitDue(float seconds) {
  float before = time;
  time += seconds;
  if (time < 0) return;
  // When a delay ends within the frame, only the part after it counts: a clock at 0.01 after a
  // frame of 0.05 emits for 0.01 seconds.
  owed += std::min(time, seconds) * rate + Distance(transform.Position(), lastPlace) * rateByWay;
  // Only whole particles are emitted, and the rest waits: a rate of 10 over 0.25 seconds owes 2.5,
  // so 2 come now and 0.5 stays. Without this, low rates would emit nothing at all.
  int due = static_cast<int>(owed);
  owed -= static_cast<float>(due);
  due += BurstsBetween(before, std::min(time, duration));
  if (time >= duration && loops) {
    // The frame in which a round ends is counted in two parts. With a duration of 5 and a clock at
    // 5.02, the bursts up to 5 were counted above, and those from 0 to 0.02 come from the new
    // round.
    time = std::fmod(time, duration);
    due += BurstsBetween(justBefore, time);
  } else if (time >= duration) {
    playing = false;
  }
  // The clock and the debt run on while emitting is off, so there is no flood when it is turned on
  // again.
  if (emitting) Emit(due);
}

Vector2 ParticleSystem::PlaceOnOutline() {
  if (!shapeRenderer || !shapeRenderer->sprite || shapeRenderer->sprite->Outline().empty()) return {};
  const auto& paths = shapeRenderer->sprite->Outline();
  const std::vector<Vector2>& path = paths[random.Range(0, static_cast<int>(paths.size()))];
  size_t corner = random.Range(0, static_cast<int>(path.size()));
  // The remainder joins the last corner to the first, which closes the outline.
  Vector2 place = Lerp(path[corner], path[(corner + 1) % path.size()], random.Value());
  Vector2 flip{shapeRenderer->flipX ? -1.0f : 1.0f, shapeRenderer->flipY ? -1.0f : 1.0f};
  // From the space of the other renderer through the world into that of this object, since Emit
  // expects a place of its own.
  return transform.ToLocal(shapeRenderer->transform.ToWorld(place * flip));
}

void ParticleSystem::Emit(int count) {
  // Below 0 when more are alive than the limit allows; then the loop does not run.
  count = std::min(count, most - static_cast<int>(particles.size()));
  auto pick = [this](const Spread& spread) { return random.Range(spread.from, spread.to); };
  for (int i = 0; i < count; i++) {
    Vector2 place, direction = Vector2{0, 1}.Rotated(heading - 90);
    if (shape == EmitterShape::Circle) {
      place = random.InsideUnitCircle();
      // Taken before the scaling, so that particles fly straight outwards from the middle.
      direction = place.Normalized();
      place *= shapeSize.x;
    } else if (shape == EmitterShape::Box) {
      place = {random.Range(-0.5f, 0.5f) * shapeSize.x, random.Range(-0.5f, 0.5f) * shapeSize.y};
    } else if (shape == EmitterShape::Cone) {
      // The y of the shape is the whole opening of the cone: 30 gives up to 15 to either side of
      // the heading. Its x is half the width of the base.
      direction = Direction(heading + random.Range(-0.5f, 0.5f) * shapeSize.y);
      place = {random.Range(-1, 1) * shapeSize.x, 0};
    } else if (shape == EmitterShape::Outline) {
      place = PlaceOnOutline();
    }
    Particle particle{place,
                      Vector3(direction * pick(speed)),
                      pick(startAngle),
                      pick(spin),
                      pick(startSize),
                      0,
                      std::max(1e-3f, pick(life)),
                      Color::White,
                      sprites.empty() ? 0 : random.Range(0, static_cast<int>(sprites.size()))};
    // In the world, a particle takes on the position, turn and scale of the object once, at its
    // birth; of later moves it shares only what rides grants.
    if (inWorld) {
      particle.place = transform.ToWorld(particle.place);
      particle.velocity = transform.VectorToWorld(particle.velocity);
      particle.size *= std::fabs(transform.WorldScale().y);
    }
    particles.push_back(particle);
  }
}

Vector3 ParticleSystem::VelocityAfter(float seconds, const Particle& particle) const {
  // Without the lower limit a long frame would turn the particle round: a drag of 3 over 0.5
  // seconds gives -0.5, which becomes 0.
  return (particle.velocity - Vector3{0, gravity * seconds}) * std::max(0.0f, 1 - drag * seconds);
}

void ParticleSystem::Age(float seconds) {
  for (Particle& particle : particles) {
    particle.age += seconds;
    particle.velocity = VelocityAfter(seconds, particle);
    particle.place += particle.velocity * seconds;
    particle.angle += particle.spin * seconds;
  }
  std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });
}

// Not in Follow: there bodies stand where they are drawn, and nobody may change the scene.
void ParticleSystem::OnLateFrame() {
  // Before the return, so that HitsOn does not report the hits of an earlier frame.
  hits.clear();
  if (hitLayers == 0 || FrameSeconds() <= 0) return;
  for (Particle& particle : particles) HitWhatIsAhead(particle, FrameSeconds());
  TellHits();
}

// Tests the way that the next Age will take if the frame is as long as this one, by the same
// VelocityAfter. On a hit the particle is put just off the surface and gets its new velocity; with
// nothing ahead, it is tested for things nearby.
void ParticleSystem::HitWhatIsAhead(Particle& particle, float seconds) {
  constexpr float clearance = 0.02f;  // so that the next way begins outside
  Matrix own = inWorld ? Matrix() : transform.ToWorld();
  Vector3 from = own * particle.place, to = own * (particle.place + VelocityAfter(seconds, particle) * seconds);
  Physics::Setting fromOutside(Physics::findsStart, false);
  RayHit hit = Physics::Line(from, to, {.layers = hitLayers, .triggers = false});
  if (!hit) return HitWhatIsNear(particle);
  hits.push_back(hit);

  auto toOwn = [&](Vector2 place) { return inWorld ? Vector3(place) : transform.ToLocal(place); };
  Vector2 velocity = (to - from) / seconds, rest = hit.place + hit.normal * clearance;
  // Takes away the part that goes into the surface, and bounce times as much again. With velocity
  // (3, -4), normal (0, 1) and a bounce of 0.5, that part is -4, 6 is added upwards, and (3, 2)
  // remains. A bounce of 0 slides along.
  velocity -= hit.normal * (Dot(velocity, hit.normal) * (1 + bounce));
  particle.place = toOwn(rest);
  // The difference of two places turns the velocity into the space of the particle without the
  // position of the object. Gravity is added beforehand because the next Age takes it off again.
  particle.velocity = toOwn(rest + velocity) - particle.place + Vector3{0, gravity * seconds};
  // A loss of 0.25 takes a quarter of the whole life, so the fourth hit ends it at the latest. The
  // particle is removed in the next Age, not here, where the list is being walked through.
  particle.age += lifeLoss * particle.life;
}

// A thing costs only one of them in a frame.
void ParticleSystem::HitWhatIsNear(Particle& particle) {
  if (hitRadius <= 0) return;
  Vector2 place = inWorld ? particle.place : transform.ToWorld(particle.place);
  for (const Ref<Collider>& near : Physics::OverlapCircle(place, hitRadius, {.layers = hitLayers, .triggers = false})) {
    if (!HitsOn(near->object).empty()) continue;
    // There is no surface to ask, so the direction from the middle of the thing to the particle
    // serves as the normal.
    hits.push_back({near, place, (place - Vector2(near->transform.Position())).Normalized()});
    particle.age += lifeLoss * particle.life;
    return;
  }
}

// Both sides hear of each other once a frame for each object, however many particles or colliders
// took part.
void ParticleSystem::TellHits() {
  auto tell = [](SceneObject& receiver, SceneObject& other) {
    // A copy, for a handler may add or remove components. Whether the receiver is active is asked
    // anew each time, since a handler may have switched it off.
    for (Component* each : std::vector(receiver.Components()))
      if (each->Answers(ParticleHit) && receiver.IsActive())
        Guarded("particle hit", [&] { each->OnParticleHit(other); });
  };
  std::vector<SceneObject*> told;
  for (const RayHit& hit : hits) {
    SceneObject& other = hit.collider->object;
    if (std::find(told.begin(), told.end(), &other) != told.end()) continue;
    told.push_back(&other);
    tell(object, other);
    tell(other, object);
  }
}

std::vector<RayHit> ParticleSystem::HitsOn(const SceneObject& other) const {
  std::vector<RayHit> found = hits;
  std::erase_if(found, [&](const RayHit& hit) { return !hit || &hit.collider->object != &other; });
  return found;
}

Rect ParticleSystem::Bounds() const {
  std::vector<Vector3> places;
  float largest = 0;
  for (const Particle& particle : particles) {
    places.push_back(inWorld ? particle.place : transform.ToWorld(particle.place));
    largest = std::max(largest, particle.size);
  }
  largest *= std::max({1.0f, stretch.x, stretch.y});
  for (float size : sizes) largest = std::max(largest, largest * size);
  // The margin is the whole size, not half of it, for particles turn: the corners of a square of
  // size 1 lie 0.71 from its middle.
  return BoundsOf(places, largest);
}

// Asks for each sprite at the largest size that a particle can grow to. At 100 pixels per unit, a
// size of 0.5 that doubles is 100 pixels long, so a sprite of 200 pixels is asked for at 0.5.
void ParticleSystem::Prepare(DrawList& list) const {
  float longest = std::max(startSize.from, startSize.to) * transform.ToWorld().x.Length(), growth = 1;
  for (float size : sizes) growth = std::max(growth, size);
  for (const Ref<Sprite>& sprite : sprites)
    if (sprite)
      sprite->PictureFor(list.pixelsPerUnit * longest * growth /
                         std::max(sprite->PixelSize().x, sprite->PixelSize().y));
}

void ParticleSystem::Draw(DrawList& list) const {
  DrawStyle style = Style();
  // Particles in the world already have the turn and scale of the object in them, and applying its
  // matrix again would count it twice.
  Matrix own = inWorld ? Matrix() : transform.ToWorld();
  for (const Particle& particle : particles) {
    float share = particle.age / particle.life, longer = particle.size * Over(sizes, share, 1.0f);
    Color tint = color * particle.color * Over(colors, share, Color::White);
    Vector2 right = Direction(particle.angle);
    Matrix toWorld = own * Matrix{right, Vector2{-right.y, right.x}, {0, 0, 1}, particle.place};
    Ref<Sprite> sprite = sprites.empty() ? nullptr : sprites[static_cast<size_t>(particle.picture)];
    if (sprite) {
      Vector2 size = sprite->PixelSize();
      // Without a stretch the longer side gets the size and the shape is kept: 64 x 32 pixels at
      // size 1 become 1 x 0.5. With one, the stretch alone sets the proportions.
      size = stretch == Vector2{} ? size * (longer / std::max(size.x, size.y)) : stretch * longer;
      sprite->Draw(list, style, toWorld, {-size.x / 2, -size.y / 2, size.x, size.y}, tint);
      continue;
    }
    style.texture = RoundDot();
    Vector2 half = (stretch == Vector2{} ? Vector2{1, 1} : stretch) * (longer / 2);
    uint32_t packed = PackColor(tint);
    auto corner = [&](float x, float y) {
      // Corners run from -1 to 1, the texture from 0 to 1, so -1 becomes 0 and 1 stays 1.
      return Vertex{toWorld * Vector3{x * half.x, y * half.y}, {(x + 1) / 2, (y + 1) / 2}, packed};
    };
    list.AddQuad(style, {corner(-1, -1), corner(1, -1), corner(1, 1), corner(-1, 1)});
  }
}
