-- Goes through the hub to one of its activities.
function activity(button)
    tap("btnRiChang")
    tap("tabActivities")
    tap("ActivePanelObj/" .. button)
end
