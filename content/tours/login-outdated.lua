-- A package that is too old leads to the store.
launch(4, "outdated")
await("CheckUpdatePanel", 60)
picture("update")
tap("CheckUpdatePanel/btnOK")
await("CheckUpdatePanel")
