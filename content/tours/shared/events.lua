-- What the tours of the timed events share.

function open_activities()
    close_all()
    tap("btnRiChang")
    tap("RiChangPanel/tabActivities")
end

-- Opens an entry of the daily hub's activities.
function activity(button, panel)
    if not find(button) then open_activities() end
    tap(button)
    await(panel)
end

-- Waits for the rewards of a claim to fly by.
function take_reward()
    await("GetRewardLightPanel")
    gone("GetRewardLightPanel")
end
