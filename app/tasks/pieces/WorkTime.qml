pragma Singleton
import QtQuick
import Tessellane.Components

// How long the user has worked on a bead task.
QtObject {
    // Also counts since the timer runs, if it does.
    function secondsOf(task: var): real {
        const running = task.timerStartedAt ? Math.floor((Date.now() - task.timerStartedAt.getTime()) / 1000) : 0
        return task.workSeconds + Math.max(0, running)
    }
    function text(seconds: real): string {
        const hours = Math.floor(seconds / 3600)
        const minutes = Math.floor(seconds % 3600 / 60)
        if (hours > 0)
            return Texts.translate("beadTaskDurationHm", {hours, minutes})
        return minutes > 0 ? Texts.translate("beadTaskDurationM", {minutes})
                           : Texts.translate("beadTaskDurationS", {seconds: Math.floor(Math.max(0, seconds) % 60)})
    }
}
