-- The simulated battle: a camp is backed and insured, wins, and the first box is claimed.
enter("betting-day")
server('battle.force("win")')
tap("btnRiChang")
tap("tabActivities")
tap("btnMoNiZhan")
picture("camps", 2)
visit("leftIcon0", "HeroDetailsPanel", "details")
visit("MoNiZhanPanel/btnInfo", "MoNiZhanInfoPanel", "rules")

local function bet(button, camp, name)
    tap(button)
    confirm(tr("dishiwupi0257", 100, tr(camp)))
    if name then picture(name) end
    tap("btnStart")
end

local function watch(outcome, name)
    await("MoNiZhanPanel/btnSkip", 60)
    if name then picture("replay") end
    tap("MoNiZhanPanel/btnSkip")
    await(outcome)
    if name then picture(name) end
    tap("btnOk")
    await("btnCloseBg")
    wait(0.5)
end

local diamonds = server("return owned(REWARD.diamonds)")
tap("stake100")
bet("btnZhiChi1", "monizhan0026", "backed")
shows("btnYiZhiChi1", 100)
picture("reminder")
tap("selfCheckBox")
tap("btnSure")
watch("groupSuccess", "won")
equal(server("return owned(REWARD.diamonds)"), diamonds + 100 - 50)
for _ = 1, 2 do
    bet("btnZhiChi2", "monizhan0027")
    watch("groupFail")
end
await("objOutOfTime")
tap("btnZhiChi1")
tip("@dishiwupi0256")
tap("MoNiZhanPanel/btnChat")
picture("day-over", 3)
tap("btnCloseChat")

tap("btnLog")
shows("txtZongShouYi", 100)
picture("records")
tap("boxes0")
gone("objKeLingQu")
tap("boxes0")
tip("@diqipi0085")
