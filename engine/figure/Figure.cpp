/*
 * Plays animations on a tree of bones and draws the picture parts that hang on them. Once per
 * frame StepAll moves the time of the live figures on, and Step tells listeners about events and
 * ends. Poses are worked out late: PlaceBones calls Animate when a figure is drawn or asked for a
 * bone. Listeners may start, stop or swap things while they are told, so begun_ changes with each
 * Begin and Clear, and Step returns as soon as it sees that.
 */
#include "engine/figure/Figure.h"

#include "engine/assets/Resources.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"

#include <algorithm>
#include <cmath>

namespace {
std::vector<Weak<Figure>> live;

/// Screen units for one unit of the data, from which on the large picture is drawn.
constexpr float Enlarged = 1.3f;
}

void Figure::Start() { Frame::Join(Frame::Stage::Motion, &StepAll); }

void Figure::OnEnable() {
    live.push_back(Weak<Figure>(this));
    // A figure that was hidden in the middle of an animation goes on with it; one that has
    // finished starts again.
    if (playing_.empty() && !startAnimation.empty()) Play(startAnimation, startLoop);
}

void Figure::OnDisable() {
    std::erase_if(live, [this](const Weak<Figure>& known) { return known.Lock() == Ref<Figure>(this); });
}

void Figure::StepAll() {
    std::vector<Weak<Figure>> now = live;  // listeners may show and hide figures
    // The copy may hold figures that a listener has hidden or dropped meanwhile. The Ref keeps
    // this one alive during its step.
    for (const Weak<Figure>& known : now)
        if (Ref<Figure> figure = known.Lock(); figure && figure->Live()) figure->Step(Clock::Delta() * figure->speed);
}

void Figure::Data(const Ref<FigureData>& data) {
    if (data == data_) return;
    data_ = data;
    ResetPose();
}

// ---- the track

bool Figure::Play(const std::string& animation, bool loop) {
    if (!data_ || !data_->Find(animation)) return false;
    waiting_.clear();
    if (!playing_.empty()) {
        Tell("interrupt");
        if (!data_ || !data_->Find(animation)) return false;  // a listener gave it other data
    }
    Begin(animation, loop);
    return true;
}

bool Figure::PlayTimes(const std::string& animation, int times) {
    if (!Play(animation, times >= 0)) return false;
    // Set after Play, because Begin resets it. With 3, the rounds counted 0, 1 and 2 are played; 0
    // is never reached by rounds_ + 1 and so loops without end; a negative number plays once.
    if (playing_ == animation) lastRound_ = times;  // a listener may have chosen another one
    return true;
}

bool Figure::Queue(const std::string& animation, bool loop) {
    if (playing_.empty()) return Play(animation, loop);
    if (!data_->Find(animation)) return false;
    waiting_.push_back({animation, loop});
    return true;
}

void Figure::Begin(const std::string& animation, bool loop) {
    // The new animation fades in from the offsets worked out last, even if those were themselves
    // halfway through a blend.
    blendFrom_ = offsets_;
    blendLeft_ = data_->blend;
    playing_ = animation;
    loop_ = loop;
    time_ = 0;
    rounds_ = lastRound_ = 0;
    ++begun_;
    Changed();
    Tell("start");
}

bool Figure::Hold(const std::string& animation, float second) {
    const FigureData::Animation* held = data_ ? data_->Find(animation) : nullptr;
    if (!held) return false;
    // With nothing playing, PlaceBones leaves the poses alone, so the one set below stays until
    // something else begins.
    Clear();
    time_ = second;
    blendLeft_ = 0;
    Animate(held);
    return true;
}

void Figure::Seek(float second) {
    time_ = std::clamp(second, 0.0f, LengthOf(playing_));
    Changed();
}

void Figure::Clear() {
    waiting_.clear();
    playing_.clear();
    ++begun_;
    Changed();
}

void Figure::ResetPose() {
    Clear();
    time_ = 0;
    // Without offsets the next animation has nothing to blend from, and without poses PlaceBones
    // works out the rest pose.
    offsets_.clear();
    poses_.clear();
}

float Figure::Rounds() const {
    float length = LengthOf(playing_);
    return length > 0 ? static_cast<float>(rounds_) + time_ / length : 0;
}

float Figure::LengthOf(const std::string& animation) const {
    const FigureData::Animation* found = data_ ? data_->Find(animation) : nullptr;
    return found ? found->length : 0;
}

void Figure::AddListener(const Happening& listener) { listeners_.push_back(listener); }
void Figure::RemoveListener(const Happening& listener) { std::erase(listeners_, listener); }

void Figure::Tell(const std::string& what) {
    // A copy, so that listeners may add or remove listeners while being told.
    std::vector<Happening> told = listeners_;
    for (const Happening& listener : told) listener(what);
}

void Figure::Step(float seconds) {
    blendLeft_ -= seconds;
    while (seconds > 0 && !playing_.empty()) {
        const FigureData::Animation* animation = data_->Find(playing_);
        float before = time_, left = animation->length - time_;
        bool ends = seconds >= left;
        time_ = ends ? animation->length : time_ + seconds;
        // What goes beyond the end is carried over: at 0.9 of a length of 1, a step of 0.25 ends
        // this round and puts 0.15 into the next.
        seconds -= left;
        uint32_t begun = begun_;
        for (const auto& [at, name] : animation->events) {
            // An event right at the end of a step is left to the step that starts there, so that
            // it is not told twice.
            if (at < before || at >= time_) continue;
            Tell(name);
            // This must come before `animation` is touched again: a listener may also have set
            // other data, and Data calls Clear, which changes begun_ too.
            if (begun != begun_) return;  // a listener chose another one
        }
        if (!ends) return;
        Tell("complete");
        if (begun != begun_) return;
        if (loop_ && waiting_.empty() && rounds_ + 1 != lastRound_) {
            time_ = 0;
            ++rounds_;
            continue;
        }
        Tell("end");
        if (begun != begun_) return;
        if (waiting_.empty()) {  // the last pose stays
            // This has to come before Clear, which forgets the name that PlaceBones needs for the
            // final pose.
            PlaceBones();
            return Clear();
        }
        // Taken out before Begin, whose listeners may change the queue.
        Waiting next = waiting_.front();
        waiting_.erase(waiting_.begin());
        Begin(next.animation, next.loop);
    }
}

// ---- the bones

void Figure::Animate(const FigureData::Animation* animation) const {
    offsets_.clear();
    for (const FigureData::Bone& bone : data_->bones) offsets_.push_back({0, 0, 0, 1, 1, bone.alpha});
    if (animation) {
        for (const FigureData::Motion& motion : animation->motions)
            offsets_[static_cast<size_t>(motion.bone)][motion.value] = motion.curve.At(time_);
        // The old offsets fade out evenly: with a blend of 0.2 seconds and 0.05 left, they still
        // count for a quarter. Offsets of another number of bones are not mixed.
        if (blendLeft_ > 0 && data_->blend > 0 && blendFrom_.size() == offsets_.size())
            for (size_t bone = 0; bone < offsets_.size(); ++bone)
                for (size_t i = 0; i < offsets_[bone].size(); ++i)
                    offsets_[bone][i] += (blendFrom_[bone][i] - offsets_[bone][i]) * blendLeft_ / data_->blend;
    }

    using M = FigureData::Motion;
    const Pose origin{FigureData::Place(dataOrigin, 0, {dataScale, dataScale})};
    poses_.resize(data_->bones.size());
    // A parent's pose is read from this same pass, so parents have to stand before their children
    // in the data.
    for (size_t i = 0; i < poses_.size(); ++i) {
        const FigureData::Bone& bone = data_->bones[i];
        const Offsets& value = offsets_[i];
        float turn = bone.rotation + value[M::Rotation];
        Transform local = FigureData::Place(bone.at + Vector2{value[M::X], value[M::Y]}, turn,
                                            {bone.scale.x * value[M::ScaleX], bone.scale.y * value[M::ScaleY]});
        const Pose& parent = bone.parent < 0 ? origin : poses_[static_cast<size_t>(bone.parent)];
        poses_[i] = {parent.place * local, parent.rotation + turn, parent.alpha * value[M::Alpha]};
    }
}

void Figure::PlaceBones() const {
    if (!data_) return;
    const FigureData::Animation* animation = data_->Find(playing_);
    // While an animation plays, each call works out the poses anew; otherwise they are kept,
    // unless their number does not fit the data.
    if (animation || poses_.size() != data_->bones.size()) Animate(animation);
}

Vector3 Figure::BonePlace(const std::string& bone) const {
    PlaceBones();
    int found = data_ ? data_->FindBone(bone) : -1;
    if (found < 0) return {};
    const Transform& place = poses_[static_cast<size_t>(found)].place;
    return {mirrored_ ? -place.x : place.x, place.y, 0};
}

float Figure::BoneRotation(const std::string& bone) const {
    PlaceBones();
    int found = data_ ? data_->FindBone(bone) : -1;
    float rotation = found < 0 ? 0 : poses_[static_cast<size_t>(found)].rotation;
    return mirrored_ ? -rotation : rotation;
}

bool Figure::Skin(const std::string& name) {
    if (!data_ || !data_->FindSkin(name)) return false;
    skin_ = name;
    Changed();
    return true;
}

void Figure::Alpha(float alpha) {
    alpha_ = std::clamp(alpha, 0.0f, 1.0f);
    Changed();
}

void Figure::Mirror(bool mirrored) {
    mirrored_ = mirrored;
    Changed();
}

void Figure::Fill(const Color& color, float amount) {
    fillColor_ = color;
    fill_ = std::clamp(amount, 0.0f, 1.0f);
    Changed();
}

void Figure::OverrideQueue(int queue) {
    queue_ = queue;
    SharedMaterial();  // only what has one is asked for its queue
}

void Figure::Draw(Brush& brush) {
    if (!data_ || !picture) return;
    PlaceBones();
    const FigureData::Skin* skin = data_->FindSkin(skin_);
    if (!skin) skin = &data_->skins.front();  // it got other data since
    bool large = std::abs(GetNode()->WorldScale().y) * dataScale >= Enlarged;
    // The path is emptied with the first try, so a picture that is not found is not looked for in
    // every frame.
    if (large && !largePicture && !largePicturePath.empty())
        largePicture = Cast<Picture>(Resources::Find(std::exchange(largePicturePath, "")));
    const Ref<Picture>& shown = large && largePicture ? largePicture : picture;
    const PictureArea whole{0, 0, shown->Width(), shown->Height()};
    for (size_t bone : data_->drawOrder) {
        const FigureData::Part& part = skin->parts[bone];
        if (part.size.x <= 0 || part.size.y <= 0 || poses_[bone].alpha <= 0) continue;
        Color color = part.tinted ? tint : Color::White();
        brush.mesh.Use(shown, Picture::Look::Normal, whole);
        DrawPart(brush, bone, part, color.WithAlpha(color.a * alpha_));
        // Part by part: one fill over all would show where they overlap.
        if (fill_ <= 0 || !part.tinted) continue;
        brush.mesh.Use(shown, Picture::Look::Shape, whole);
        DrawPart(brush, bone, part, fillColor_.WithAlpha(fill_ * alpha_));
    }
}

void Figure::DrawPart(Brush& brush, size_t bone, const FigureData::Part& part, const Color& color) {
    const Pose& pose = poses_[bone];
    points_.clear();
    for (int row = 0; row <= part.rows; ++row) {
        for (int column = 0; column <= part.columns; ++column) {
            float x = static_cast<float>(column) / part.columns, y = static_cast<float>(row) / part.rows;
            Vector3 own{part.offset.x + (x - 0.5f) * part.size.x, part.offset.y + (0.5f - y) * part.size.y};
            Vector3 at = pose.place.Apply(own);
            if (part.with >= 0) {
                size_t with = static_cast<size_t>(part.with);
                float weight = part.weights[points_.size()];
                // The same point as the second bone sees it: out of this bone's rest place and
                // into that of the other. Each bone then moves the point, and the weight, stored
                // row by row like the points, mixes both results.
                Vector3 there = data_->bones[with].rest.Undo(data_->bones[bone].rest.Apply(own));
                at = at * (1 - weight) + poses_[with].place.Apply(there) * weight;
            }
            points_.push_back(brush.Corner(mirrored_ ? -at.x : at.x, at.y, part.area.x + x * part.area.width,
                                           part.area.y + y * part.area.height, color.WithAlpha(color.a * pose.alpha)));
        }
    }
    size_t across = static_cast<size_t>(part.columns) + 1;
    // Two columns and one row make six points with across = 3, and the quads 0 1 4 3 and 1 2 5 4.
    // The last point of a row starts none, as its neighbour is in the next row.
    for (size_t i = 0; i + across + 1 < points_.size(); ++i)
        if (i % across + 1 < across)
            brush.mesh.Quad(points_[i], points_[i + 1], points_[i + across + 1], points_[i + across]);
}
