import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// What a few tasks still need, where there is no room for a dialog.
Page {
    id: page

    property alias taskIds: content.taskIds

    title: Texts.translate("beadRequirementTitle")
    actions: IconButton {
        icon.name: "refresh"
        iconSize: 20
        text: Texts.translate("beadRequirementRefresh")
        onClicked: content.value.refresh()
    }

    TaskRequirement { id: content }

    RequirementView {
        anchors { top: parent.top; bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width, 720)
        focus: true
        hasHead: false
        requirement: content.value
        onStockWanted: Requirements.showStock()
    }
}
