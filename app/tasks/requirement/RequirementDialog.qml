import QtQuick
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Tasks

// What a few tasks still need. Answers "stock" when the user wants to see his beads.
Layer {
    id: dialog

    property alias taskIds: content.taskIds

    anchors.centerIn: T.Overlay.overlay
    title: Texts.translate("beadRequirementTitle")
    width: Math.min(620, windowWidth - 48)
    height: 2 * Math.round(0.41 * windowHeight)

    background: Surface {
        radius: 22
        color: AppColors.cardBackground
        shadows: Shadow { color: AppColors.cardShadow; y: 8; blur: 24 }
    }
    contentItem: LayerScope {
        popup: dialog

        TaskRequirement { id: content }

        RequirementView {
            anchors.fill: parent
            focus: true
            requirement: content.value
            canBeClosed: true
            onStockWanted: dialog.closeWith("stock")
            onClosed: dialog.close()
        }
    }
}
