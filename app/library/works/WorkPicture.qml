import QtQuick
import Tessellane.Components
import Tessellane.Library
import Tessellane.Sync

// The picture of a work, also of one that only the cloud has.
Item {
    id: view

    required property ShownWork shown
    readonly property bool isThere: !shown.lacksPicture || Boolean(fromCloud.item?.ready)

    PictureView {
        anchors.fill: parent
        image: view.shown.picture
        fit: PictureView.Contain
        smooth: false
    }
    Loader {
        id: fromCloud
        anchors.fill: parent
        active: view.shown.lacksPicture && view.shown.cloudSyncId !== ""
        sourceComponent: NetworkImageView {
            visible: ready
            address: cloud.address
            asUser: true
            content: cloud.content
            fit: PictureView.Contain
            smooth: false

            CloudPicture {
                id: cloud
                syncId: view.shown.cloudSyncId
                contentHash: view.shown.cloudContentHash
            }
        }
    }
}
