pragma Singleton
import QtQuick
import Tessellane.Components

// Opens what tells which beads tasks still need.
QtObject {
    // For a few tasks, at once.
    function show(taskIds: var) {
        Router.pushView("Tessellane.Tasks/RequirementPage", {taskIds})
    }
    // For tasks that the user chooses there. One may be chosen already.
    function openCalculator(taskId: string) {
        Router.pushView("Tessellane.Tasks/RequirementCalculatorPage", {taskId})
    }
}
