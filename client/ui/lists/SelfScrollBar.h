#pragma once

#include "client/core/ListeningComponent.h"

/// The base of every row of a `SelfScrollView`. `Create` gets the data of each entry that the row comes to show.
class SelfScrollBar : public ListeningComponent {
public:
    int Group = 0;  // of the list that owns it

    void OnStart() override;
    virtual void BtnClick(Ref<Node> clicked);
    virtual void Create(Value data);
    /// Lets go of what the row holds. Called twice when the list is emptied.
    virtual void Remove();
    void OnDestroy() override;
};
