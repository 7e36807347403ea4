import QtQuick
import Tessellane.Ai
import Tessellane.Components

// What a job has made, or else what it makes it from.
Item {
    id: view

    required property var job
    property real radius: 10
    readonly property string address: (job.hasPicture ? job.imageUrl : job.sourceImageUrl) ?? ""

    Surface {
        anchors.fill: parent
        radius: view.radius
        color: view.job.hasPicture ? AppColors.patternBackground : AppColors.panelBackground
        borderWidth: 1
        borderColor: AppColors.border
    }
    NetworkImageView {
        anchors { fill: parent; margins: 1 }
        visible: address !== ""
        address: view.address
        asUser: true
        content: view.address && view.job.jobId + (view.job.hasPicture ? " result" : " source")
        radius: view.radius - 1
        fit: view.job.hasPicture ? PictureView.Contain : PictureView.Cover
        smooth: !view.job.hasPicture
        hasGround: false
        opacity: view.job.hasPicture || view.job.isActive ? 1 : 0.5
    }
    Icon {
        anchors.centerIn: parent
        visible: view.address === ""
        name: AiJobLooks.stateOf(view.job).icon
        color: AiJobLooks.stateOf(view.job).tone
    }
    ProBadge { visible: view.job.isPro }
}
