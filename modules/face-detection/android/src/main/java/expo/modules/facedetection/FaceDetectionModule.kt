package expo.modules.facedetection

import android.os.SystemClock
import com.google.mlkit.vision.common.InputImage
import com.google.mlkit.vision.face.FaceDetection
import com.oney.WebRTCModule.videoEffects.ProcessorProvider
import com.oney.WebRTCModule.videoEffects.VideoFrameProcessor
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import org.webrtc.VideoFrame

/** Finds faces, and no more: platform/kits/faceDetection judges them. */
class FaceDetectionModule : Module() {
  private val detector by lazy { FaceDetection.getClient() }

  @Volatile private var intervalMs = 0L // 0: frames pass unseen
  @Volatile private var isScanning = false
  private var lastScanAt = 0L

  override fun definition() = ModuleDefinition {
    Name("FaceDetectionModule")
    Events("faces")

    Function("setScanInterval") { ms: Double -> intervalMs = ms.toLong() }

    AsyncFunction("registerEffect") { name: String ->
      ProcessorProvider.addProcessor(name) { VideoFrameProcessor { frame, _ -> process(frame) } }
    }

    OnDestroy { intervalMs = 0 }
  }

  private fun process(frame: VideoFrame): VideoFrame {
    val now = SystemClock.elapsedRealtime()
    if (intervalMs > 0 && !isScanning && now - lastScanAt >= intervalMs) {
      lastScanAt = now
      // A detector that fails must not take the camera's thread down.
      runCatching { scan(frame) }.onFailure { isScanning = false }
    }
    // The caller releases both the frame that it gave and the one that it gets.
    frame.retain()
    return frame
  }

  /** Only the copy is made here: ML Kit works on a thread of its own. */
  private fun scan(frame: VideoFrame) {
    val image = greyCopyOf(frame) ?: return
    val width = frame.rotatedWidth.toDouble()
    val height = frame.rotatedHeight.toDouble()
    isScanning = true
    detector.process(image)
      .addOnSuccessListener { faces ->
        val boxes = faces.map { it.boundingBox }.map {
          mapOf("x" to it.left / width, "y" to it.top / height, "width" to it.width() / width, "height" to it.height() / height)
        }
        if (intervalMs > 0) sendEvent("faces", mapOf("faces" to boxes))
      }
      .addOnCompleteListener { isScanning = false }
  }

  private fun greyCopyOf(frame: VideoFrame): InputImage? {
    val planes = frame.buffer.toI420() ?: return null
    try {
      val (width, height) = planes.width to planes.height
      val bytes = ByteArray(width * height + 2 * ((width + 1) / 2) * ((height + 1) / 2))
      bytes.fill(128.toByte(), width * height)
      val brightness = planes.dataY
      for (row in 0 until height) {
        brightness.position(row * planes.strideY)
        brightness.get(bytes, row * width, width)
      }
      return InputImage.fromByteArray(bytes, width, height, frame.rotation, InputImage.IMAGE_FORMAT_NV21)
    } finally {
      planes.release()
    }
  }
}
