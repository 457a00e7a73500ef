#pragma once

#include "engine/base/Callback.h"
#include "engine/draw/Picture.h"
#include "engine/figure/FigureData.h"
#include "engine/ui/Drawable.h"

#include <array>

/// A skeletal figure. It plays one animation at a time; others wait behind it.
class Figure : public Drawable {
public:
    Ref<Picture> picture;  // what the bones carry parts of
    float speed = 1;       // 0 stands still
    /// The same picture with more pixels. It takes over while the figure is shown enlarged.
    Ref<Picture> largePicture;
    /// Where `largePicture` is loaded from when it is first needed: most figures are only ever seen small.
    std::string largePicturePath;
    /// Node units for one unit of the data.
    float dataScale = 1;
    /// Where the data's origin lies in the node.
    Vector2 dataOrigin;
    /// Multiplies the colours of its parts.
    Color tint;
    /// Plays whenever the figure is shown while nothing else plays.
    std::string startAnimation;
    bool startLoop = false;

    /// Its bones and animations. With others it stands still and forgets what waits.
    const Ref<FigureData>& Data() const { return data_; }
    void Data(const Ref<FigureData>& data);

    /// From its start, in place of what plays and waits; false when there is none of that name.
    bool Play(const std::string& animation, bool loop);
    /// So many rounds: 0 without end, below 0 one.
    bool PlayTimes(const std::string& animation, int times);
    /// After the one that plays. A loop ends with its round.
    bool Queue(const std::string& animation, bool loop);
    /// Stands still in the pose of that second; false when there is no such animation. Tells no listener.
    bool Hold(const std::string& animation, float second);
    /// Jumps to that second of what plays, without the events in between.
    void Seek(float second);
    /// Stops in the pose that it has.
    void Clear();
    void ResetPose();
    const std::string& Playing() const { return playing_; }
    bool Looping() const { return loop_; }
    /// How far the animation is, in rounds: a loop counts on beyond 1.
    float Rounds() const;
    /// In seconds; 0 for an unknown one.
    float LengthOf(const std::string& animation) const;

    /// What happens while it plays: "start", "complete" at the end of every round, "end", "interrupt", or an event of
    /// the animation by its name.
    using Happening = Callback<void(std::string)>;
    void AddListener(const Happening& listener);
    void RemoveListener(const Happening& listener);

    /// Where a bone is, in the figure's own units, and how it is turned; the figure's origin for an unknown one.
    Vector3 BonePlace(const std::string& bone) const;
    float BoneRotation(const std::string& bone) const;

    /// Puts on a skin of its file, "" the usual one; false when there is none of that name.
    bool Skin(const std::string& name);
    /// Of the whole figure and of all that hangs below its node.
    float Alpha() const { return alpha_; }
    void Alpha(float alpha);
    /// Looks the other way.
    void Mirror(bool mirrored);
    /// Covers it with a colour, from 0 to 1: a flash when it is hit.
    void Fill(const Color& color, float amount);

    /// Counts before the queue of its material; `Material::NoQueue` leaves it to that again.
    void OverrideQueue(int queue);
    int RenderQueue() const override { return queue_ != Material::NoQueue ? queue_ : Drawable::RenderQueue(); }

    void Draw(Brush& brush) override;
    bool Moving() const override { return !playing_.empty() && speed != 0; }
    float PassedAlpha() const override { return alpha_; }
    void OnEnable() override;
    void OnDisable() override;

    /// Joins the frame loop; called once at the start of the program.
    static void Start();

private:
    struct Waiting {
        std::string animation;
        bool loop;
    };
    struct Pose {
        Transform place;
        float rotation = 0;
        float alpha = 1;
    };

    /// What an animation does to a bone, by `FigureData::Motion::Value`.
    using Offsets = std::array<float, 6>;

    static void StepAll();
    void Step(float seconds);
    void Begin(const std::string& animation, bool loop);
    void Tell(const std::string& what);
    void Animate(const FigureData::Animation* animation) const;
    void PlaceBones() const;
    void DrawPart(Brush& brush, size_t bone, const FigureData::Part& part, const Color& color);

    Ref<FigureData> data_;
    std::string playing_;
    bool loop_ = false;
    float time_ = 0;
    int rounds_ = 0;     // whole ones
    int lastRound_ = 0;  // of a loop; 0 for none
    int queue_ = Material::NoQueue;
    uint32_t begun_ = 0;  // counts the animations, so that a step notices a change under way
    std::vector<Waiting> waiting_;
    std::vector<Happening> listeners_;
    std::string skin_;
    float alpha_ = 1;
    bool mirrored_ = false;
    Color fillColor_;
    float fill_ = 0;
    std::vector<Offsets> blendFrom_;  // the pose in which the animation before was left
    float blendLeft_ = 0;             // seconds
    mutable std::vector<Offsets> offsets_;
    mutable std::vector<Pose> poses_;
    std::vector<Vertex> points_;  // of the part that is drawn
};
