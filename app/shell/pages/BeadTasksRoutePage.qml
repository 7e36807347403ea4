import QtQuick
import Tessellane.Shell
import Tessellane.Tasks

RoutePage {
    view: BeadTasksPage { focus: true }
}
