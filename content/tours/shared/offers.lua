-- Waits for the popup that lists what the player got, and closes it.
function take_rewards()
    await("GetRewardPanel")
    wait(1)
    back()
    gone("GetRewardPanel")
end

-- Goes through the hub to one of its activities.
function activity(button)
    tap("btnRiChang")
    tap("tabActivities")
    tap("ActivePanelObj/" .. button)
end
