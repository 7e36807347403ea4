import QtQuick
import Tessellane.Components

LoadFailedPage {
    title: Texts.translate("commonLoadFailed")
    onBack: Router.goHome()
}
