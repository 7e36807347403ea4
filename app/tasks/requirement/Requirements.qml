pragma Singleton
import QtQuick
import Tessellane.Components

// Opens what tells which beads tasks still need.
QtObject {
    // For a few tasks, at once.
    function show(taskIds: var) {
        if (Metrics.width < 900)
            Router.pushView("Tessellane.Tasks/RequirementPage", {taskIds})
        else
            Layers.open("Tessellane.Tasks/RequirementDialog", {taskIds}, wish => {
                if (wish === "stock") // its page would lie below the dialog
                    Router.pushView("Tessellane.Tasks/StockPage", {}, () => show(taskIds))
            })
    }
    // For tasks that the user chooses there. One may be chosen already.
    function openCalculator(taskId: string) {
        Router.pushView("Tessellane.Tasks/RequirementCalculatorPage", {taskId})
    }
    function showStock() { Router.pushView("Tessellane.Tasks/StockPage") }
}
