import QtQuick
import Tessellane.Components
import Tessellane.Shell
import Tessellane.Tasks

RoutePage {
    title: Texts.translate("beadTaskTitle")
    view: BeadTasksPage { focus: true }
}
