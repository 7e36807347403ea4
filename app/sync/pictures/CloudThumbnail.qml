import QtQuick
import Tessellane.Components
import Tessellane.Sync

// The small picture of what the cloud has of a work.
WorkTile {
    id: tile

    property alias syncId: cloud.syncId
    property alias contentHash: cloud.contentHash
    property alias known: cloud.known

    symbol: syncId === "" ? "delete" : cloud.loading || cloud.address !== "" ? "" : "cloud"

    CloudPicture { id: cloud }

    ProgressRing {
        anchors.centerIn: parent
        visible: cloud.loading
        size: 18
    }
    Loader {
        anchors.fill: parent
        active: cloud.address !== ""
        sourceComponent: NetworkImageView {
            address: cloud.address
            asUser: true
            content: cloud.content
            fit: PictureView.Contain
            smooth: false
            radius: tile.radius
            showLoadingIndicator: false
            errorView: Icon { name: "cloud"; size: 20; color: AppColors.textSecondary }
        }
    }
}
