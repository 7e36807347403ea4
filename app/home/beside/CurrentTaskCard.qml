import QtQuick
import Tessellane.Components
import Tessellane.Home
import Tessellane.Tasks

// Shows how far the present bead picture is, and leads back to it.
SideCard {
    id: card

    title: Texts.translate("desktopActiveTasks")
    symbol: "local_fire_department"
    tone: AppColors.warning
    count: BeadTasks.activeCount.value ?? 0

    CurrentBeadTask { id: current }

    SideCardMessage {
        width: parent.width
        visible: current.isLoaded && !current.task
        symbol: "task_alt"
        title: Texts.translate("desktopNoActiveTask")
        subtitle: Texts.translate("beadTaskEmptySubtitle")
    }
    Loader {
        readonly property bool isWanted: Boolean(current.task)

        width: parent.width
        visible: isWanted
        onIsWantedChanged: { // by its address: a new user shall not load what shows none
            if (isWanted)
                setSource("CurrentTaskProgress.qml", {current})
            else
                source = ""
        }
    }
}
